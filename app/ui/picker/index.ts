export { PickerActions, type PickerName, PickerSelectors } from './slice';
export { useArchiveMonthListStyle } from './style';
