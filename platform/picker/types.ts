import type { Ref } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

export type PickerValue = string | number;

export interface PickerProps<Value extends PickerValue> {
  items: readonly { label: string; value: Value }[];
  /** One that no item has chooses nothing. */
  selectedValue?: Value;
  onValueChange?: (value: Value, index: number) => void;
  onBlur?: () => void;
  /** In the browser all items are in sight, for a dialog. A phone has one picker: a wheel, or a list that drops down. */
  isUnfolded?: boolean;
  accessibilityLabel?: string;
  style?: StyleProp<TextStyle>;
  /** The items' letters; on iOS also the wheel's height. */
  itemStyle?: StyleProp<TextStyle>;
  testID?: string;
  ref?: Ref<{ focus: () => void }>;
}
