import { Picker as SystemPicker } from '@react-native-picker/picker';
import type { Ref } from 'react';
import type { PickerProps, PickerValue } from './types';

/** One choice from a list, in the system's own way. */
export const Picker = <Value extends PickerValue>({ items, isUnfolded: _, ref, ...rest }: PickerProps<Value>) => (
  <SystemPicker {...rest} ref={ref as Ref<SystemPicker<Value>>}>
    {items.map(({ label, value }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: values may repeat, and an item keeps nothing.
      <SystemPicker.Item key={index} label={label} value={value} />
    ))}
  </SystemPicker>
);

export type { PickerProps, PickerValue } from './types';
