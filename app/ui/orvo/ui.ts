// The controls of the framework's account screens. They report by dispatching an action, not through the dispatcher.
export { OrvoButton, OrvoButtonLabel, OrvoLink } from './OrvoButton';
export { OrvoPressable } from './OrvoPressable';
export { OrvoTextField, type OrvoTextFieldProps } from './OrvoTextField';
export { useOrvoTextFieldStyles } from './textFieldStyle';
