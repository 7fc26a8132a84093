import { Pressable, type PressableProps } from 'react-native';
import { type Action, useDispatch } from '../../core';
import { colouredRing } from '../controls/focusRing';
import { useOrvoButtonStyles } from './buttonStyle';

export interface OrvoPressableProps extends Omit<PressableProps, 'style'> {
  /** Dispatched before `onPress` is called. */
  analyticsEvent?: Action;
}

/** Fades while it is pressed. It takes no style: lay out what is around it or in it. */
export const OrvoPressable = ({ analyticsEvent, onPress, ...rest }: OrvoPressableProps) => {
  const styles = useOrvoButtonStyles();
  const dispatch = useDispatch();
  return (
    <Pressable
      accessibilityRole="button"
      {...rest}
      onPress={(event) => {
        if (analyticsEvent) dispatch(analyticsEvent);
        onPress?.(event);
      }}
      style={({ pressed }) => [colouredRing, pressed ? styles.buttonPressed : styles.buttonNormal]}
    />
  );
};
