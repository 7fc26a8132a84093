export { PickerActions, type PickerItem, type PickerName, PickerSelectors } from './slice';
export { useArchiveMonthListStyle } from './style';
