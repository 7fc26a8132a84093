import type { FocusEvent, MouseEvent } from 'react';
import type { TextInputProps, ViewProps } from 'react-native';

/** A browser moves the focus when the mouse goes down, and the form would have changed before the press arrives. */
export const keepsFocus = { onMouseDown: (event: MouseEvent) => event.preventDefault() } as ViewProps;

/** A reader who tabs on to the form's buttons, or looks into another window, hasn't left the form. */
export const whenLeft = (onLeft: () => void): { form?: ViewProps; field?: TextInputProps } => {
  const onBlur = ({ currentTarget, relatedTarget }: FocusEvent<HTMLElement>) => {
    if (!currentTarget.contains(relatedTarget ?? document.activeElement)) onLeft();
  };
  return { form: { onBlur } as unknown as ViewProps };
};
