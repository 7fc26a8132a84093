/*
 * Runs the dialog and its slice inside a started app. Pickers are set up by dispatching, the
 * dialog is rendered with a picker's name, and the outcome is read back from the store. The cases
 * cover a move, the ways out of the dialog, and entries without a list or a valid choice.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import * as port from '../../../platform/picker';
import { startApp, wait } from '../../../start/testing';
import { componentsTestIds, createIdFromPrefix } from '../testIds';
import { PickerActions, PickerSelectors } from '.';
import { PickerModal } from './PickerModal';

const { setUpPicker, selectIndexFromPicker, getPicker } = PickerActions;
const { selectDisplayName, selectPickerList, selectSelectedIndex } = PickerSelectors;
const items = [{ display: 'Cheque' }, { display: 'Savings' }];
/**
 * The words match neither item and the index is -1, so nothing counts as chosen at the start.
 */
const setUp = (pickerName: number) => setUpPicker({ items, pickerName, displayName: 'Account', defaultIndex: -1 });

test('a move of the picker is the choice at once, for its own field alone', async () => {
  const app = await startApp();
  app.dispatch(setUp(0));
  // The second picker is there to show that a move in the first leaves its entry alone.
  app.dispatch(setUp(1));
  app.renderScreen(PickerModal, { pickerName: 0 });
  await wait();
  fireEvent(screen.getByLabelText('Select'), 'valueChange', 'Savings', 1);
  expect(app.getState().picker).toMatchObject({
    0: { selectedIndex: 1, displayName: 'Savings' },
    1: { selectedIndex: -1, displayName: 'Account' },
  });
});

test.each([
  ['a phone’s picker shows the first item, and "Select" takes it', true, 'Select', 0],
  ['closing the dialog chooses nothing', true, createIdFromPrefix(componentsTestIds.MODAL_CLOSE), -1],
  ['a browser’s has nothing ticked, and "Select" takes nothing', false, 'Select', -1],
])('%s', async (_, alwaysShowsAnItem, button, chosen) => {
  // The flag is replaced on the module itself before the dialog is drawn, so one run covers both
  // kinds of picker.
  const shows = jest.replaceProperty(port, 'alwaysShowsAnItem', alwaysShowsAnItem);
  const app = await startApp();
  app.dispatch(setUp(0));
  app.renderScreen(PickerModal, { pickerName: 0 });
  await wait();
  // The close button is found by its test id and "Select" by its words: `queryByTestId` gives null
  // instead of throwing, which lets the second lookup follow.
  fireEvent.press(screen.queryByTestId(button) ?? screen.getByText(button));
  expect(selectSelectedIndex(0)(app.getState())).toBe(chosen);
  shows.restore();
});

// Each row expects the index, the words and the list, in that order. `getPicker` replaces the
// whole entry, so the list set up just before is gone. Index 5 of two items is stored as it came,
// and only its words are undefined.
test.each([
  ['never set up', [], [-1, undefined, {}]],
  ['unset', [setUp(0), getPicker(0)], [-1, undefined, {}]],
  ['chosen without a list', [selectIndexFromPicker({ index: 1, pickerName: 0 })], [1, undefined, {}]],
  ['chosen outside its list', [setUp(0), selectIndexFromPicker({ index: 5, pickerName: 0 })], [5, undefined, items]],
])('a picker that was %s names no choice, and still opens', async (_, actions, expected) => {
  const app = await startApp();
  for (const action of actions) app.dispatch(action);
  const read = [selectSelectedIndex, selectDisplayName, selectPickerList].map((select) => select(0)(app.getState()));
  expect(read).toEqual(expected);
  app.renderScreen(PickerModal, { pickerName: 0 });
  await wait();
  expect(screen.getByText('Select')).toBeOnTheScreen();
});
