export { PinField } from './PinField';
export { DialogPage, ErrorText, TextLink } from './parts';
export { ResendDurationText } from './ResendDurationText';
export { Submit } from './Submit';
export { pieces, requestEntries, useFeatureDialogStyle } from './style';
export { useLeave } from './useLeave';
