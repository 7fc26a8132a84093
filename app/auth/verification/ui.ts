export { DialogPage, TextLink } from './parts';
export { ResendDurationText } from './ResendDurationText';
export { useFeatureDialogStyle } from './style';
export { useLeave } from './useLeave';
