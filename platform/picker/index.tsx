import { Picker as SystemPicker } from '@react-native-picker/picker';
import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import type { PickerProps, PickerValue } from './types';

/** While nothing is chosen it shows the first item. */
export const alwaysShowsAnItem: boolean = true;

/** One choice from a list, in the system's own way. */
export const Picker = <Value extends PickerValue>(props: PickerProps<Value>) => {
  const { items, isUnfolded: _, ref, style, ...rest } = props;
  // Android passes over `itemStyle`. Its own colour is white in dark mode, also on the app's white.
  const { color } = StyleSheet.flatten(rest.itemStyle) ?? {};
  return (
    <SystemPicker {...rest} dropdownIconColor={color} ref={ref as Ref<SystemPicker<Value>>} style={[{ color }, style]}>
      {items.map(({ label, value }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two items may have the same value, and no item has a state that could be mixed up.
        <SystemPicker.Item key={index} label={label} value={value} />
      ))}
    </SystemPicker>
  );
};

export type { PickerProps, PickerValue } from './types';
