/*
 * Draws the controls that take a choice: switches, a tooltip, alerts, the button of a picker and a
 * tree of categories. Switches and Alerts keep their state to themselves, whereas PickerField goes
 * through the store: it puts the list there, calls open, and reads the chosen index back through a
 * selector. The shared pickerName ties these steps together, and dialog.tsx passes the same name
 * to the picker's screen. Tree is mounted there too, as a screen of its own.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from '../../../app/core';
import { PickerActions, PickerSelectors } from '../../../app/ui/picker';
import { Tooltip } from '../../../app/ui/tooltip/ui';
import { MultiLevelDropDownModal, type TreeItem } from '../../../app/ui/tree/ui';
import { Button, StyledText, Switch } from '../../../app/ui/ui';
import { showAlert } from '../../../platform/alert';
import { Sample, Section } from './Section';

const labels = { ask: 'Ask in an alert', tell: 'Show a long alert', pick: 'Open the picker' };

export const Switches = () => {
  // Only the first switch reports to this state; the other two get no onValueChange, so their
  // captions are fixed.
  const [isOn, setIsOn] = useState(true);
  return (
    <Section name="Switches">
      <View style={{ flexDirection: 'row', gap: 24 }}>
        <Sample state={isOn ? 'On' : 'Off'}>
          <Switch accessibilityLabel="Breaking News" onValueChange={setIsOn} value={isOn} />
        </Sample>
        <Sample state="Held off">
          <Switch accessibilityLabel="Lifestyle" />
        </Sample>
        <Sample state="Disabled">
          <Switch accessibilityLabel="Sport" disabled value />
        </Sample>
      </View>
    </Section>
  );
};

const tip = 'The night ferry stays in the harbour while the wind lasts.';

export const Tooltips = () => (
  <Section name="Tooltip">
    <Tooltip>{tip}</Tooltip>
  </Section>
);

export const Alerts = () => {
  // Changes only in the onPress of the two buttons, so an alert that closes in another way leaves
  // the last answer standing.
  const [answer, setAnswer] = useState('Not asked yet');
  const ask = () =>
    showAlert('Delete this edition?', 'You can download it again at any time.', [
      { text: 'Cancel', style: 'cancel', onPress: () => setAnswer('Kept') },
      { text: 'Delete', style: 'destructive', onPress: () => setAnswer('Deleted') },
    ]);
  // 46 characters repeated 60 times make 2760, far more than a short alert has to hold.
  const tell = () => showAlert('The night ferry', 'It stays in the harbour while the wind lasts. '.repeat(60));
  return (
    <Section name="Alerts">
      <Sample state={answer}>
        <Button onPress={ask}>{labels.ask}</Button>
      </Sample>
      <Button onPress={tell}>{labels.tell}</Button>
    </Section>
  );
};

export const pickerName = 'billingDay';
/**
 * Indexes start at 0 and days at 1: index 0 gives "Day 1" and index 30 gives "Day 31".
 */
const days = Array.from({ length: 31 }, (_, index) => ({ display: `Day ${index + 1}` }));

/** As every field does it: the list goes into the store, and then the dialog opens. */
export const PickerField = ({ open }: { open: () => void }) => {
  const dispatch = useDispatch();
  const defaultIndex = useSelector(PickerSelectors.selectSelectedIndex(pickerName));
  // Index 4 shows "Day 5"; an index outside 0 to 30 finds no entry and falls back to the text.
  const displayName = days[defaultIndex]?.display ?? 'No billing day';
  const press = () => {
    // Has to come before open(), or the dialog would open on whatever the store held until then.
    dispatch(PickerActions.setUpPicker({ items: days, pickerName, displayName, defaultIndex }));
    open();
  };
  return (
    <Sample state={displayName}>
      <Button onPress={press}>{labels.pick}</Button>
    </Sample>
  );
};

const sleep: TreeItem[] = [{ id: 4, name: 'Hot nights', count: 5 }];
/**
 * Ids are unique across all levels, since selectedId names a category by its id alone. A parent's
 * count needn't be the sum of its children: Health has 42, its children 12 and 9.
 */
const categories: TreeItem[] = [
  {
    id: 1,
    name: 'Health',
    count: 42,
    children: [
      { id: 2, name: 'Allergies', count: 12 },
      { id: 3, name: 'Sleep', count: 9, children: sleep },
    ],
  },
  { id: 5, name: 'Money', count: 17, children: [{ id: 6, name: 'Debt', count: 17 }] },
  { id: 7, name: 'Pets', count: 0 },
];

/**
 * The hook runs while this is drawn, so Tree has to stand inside a navigator; a press then goes
 * back to the screen below.
 */
export const Tree = () => (
  <MultiLevelDropDownModal
    items={categories}
    onPress={useNavigation().goBack}
    renderHeader={() => <StyledText style={{ marginHorizontal: 20 }}>Filter by category</StyledText>}
    selectedId={1}
  />
);
