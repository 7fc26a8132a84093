export { PinField } from './PinField';
export { DialogPage, TextLink } from './parts';
export { ResendDurationText } from './ResendDurationText';
export { Submit } from './Submit';
export { pieces, requestEntries, useFeatureDialogStyle } from './style';
export { useLeave } from './useLeave';
