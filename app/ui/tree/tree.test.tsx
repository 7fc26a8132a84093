/*
 * Renders the tree dialog in a started app and works it by its names and chevrons. The first test
 * covers depth, indents and forgotten state; the second covers which press reaches the caller and
 * what is logged.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { startApp, wait } from '../../../start/testing';
import { Analytics } from '../../analytics';
import { MultiLevelDropDownModal, type TreeItem } from './ui';

/**
 * Builds a single branch down to level 10, whose children are empty: chain(9) is Level 9 holding
 * Level 10.
 */
const chain = (level: number): TreeItem => ({
  id: level,
  name: `Level ${level}`,
  count: level - 1,
  children: level < 10 ? [chain(level + 1)] : [],
});
const toggle = (level: number) => fireEvent.press(screen.getByLabelText(`More under Level ${level}`));
/**
 * Counts the names drawn; chevrons carry theirs only as a label.
 */
const shown = () => screen.getAllByText(/^Level/).length;

test('a tree ten levels deep opens branch by branch, and forgets what was open under a closed one', async () => {
  const app = await startApp();
  app.renderScreen(() => <MultiLevelDropDownModal items={[chain(1)]} selectedId={1} />);
  await wait();
  expect(shown()).toBe(2);
  // Level 1 is open already through selectedId. The order matters, as each chevron appears only
  // once its parent is open.
  for (let level = 2; level < 10; level++) toggle(level);
  // Nine steps of 20 below the first level.
  expect(screen.getByRole('button', { name: /^Level 10/ })).toHaveStyle({ marginLeft: 180 });
  expect(screen.getByText('(9)')).toBeOnTheScreen();
  expect(screen.queryByText('(0)')).toBeNull();
  // Closing and reopening the top leaves only Level 2 under it, because the deeper rows were
  // unmounted.
  toggle(1);
  toggle(1);
  expect(shown()).toBe(2);
});

test('a name hands its item over and a chevron only opens; each logs its own event', async () => {
  const app = await startApp();
  const logEvent = jest.spyOn(Analytics, 'logEvent').mockImplementation();
  const onPress = jest.fn();
  app.renderScreen(() => (
    <MultiLevelDropDownModal
      analyticsContractPressName="closed"
      analyticsExpandPressName="opened"
      analyticsPressKeyParams="category"
      analyticsPressName="pressed"
      analyticsPressParams={Object.freeze({ breadcrumb: 'experts' })}
      analyticsToggleParams={{ breadcrumb: 'filter' }}
      items={[chain(9)]}
      onPress={onPress}
    />
  ));
  fireEvent.press(screen.getByText('Level 9'));
  // The press on the name left the branch closed.
  expect(shown()).toBe(1);
  toggle(9);
  fireEvent.press(screen.getByText('Level 10'));
  toggle(9);
  await wait();
  // Compared by content, so freshly built chains match. The two chevron presses add no call.
  expect(onPress.mock.calls).toEqual([[chain(9)], [chain(10)]]);
  expect(logEvent.mock.calls.map(([event]) => [event.analyticsName, event.analyticsParams])).toEqual([
    ['pressed', { breadcrumb: 'experts', category: 'Level 9' }],
    ['opened', { breadcrumb: 'filter' }],
    ['pressed', { breadcrumb: 'experts', category: 'Level 10' }],
    ['closed', { breadcrumb: 'filter' }],
  ]);
});
