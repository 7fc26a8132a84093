/*
 * Draws a radio button from a ring, a dot and a label, and a list of such buttons under a shared
 * label. A single button leaves its layout to `Choice`, which gets the icon as its mark and the
 * text as its words. Nothing here remembers a selection: a press hands the label up, and the
 * parent answers with a new `selected` or `selectedOption`.
 */
import { type ColorValue, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { StyledText } from '../controls/StyledText';
import { useStyle } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';
import { Choice, type ChoiceProps, choiceSheet } from './Choice';
import { ErrorLine } from './ErrorLine';

const { Colors } = Themed;
const RADIO_BUTTON_SIZE = 24;

/**
 * The radius is 24 / 2 = 12 for both sizes. That makes the ring round, and it is also enough for
 * the dot, which at 24 * 0.7 = 16.8 needs 8.4.
 */
const circle = (size: number) => ({
  width: size,
  height: size,
  borderRadius: RADIO_BUTTON_SIZE / 2,
  borderWidth: 1,
  borderColor: Colors.textDark,
});

/**
 * Builds on the sheet that comes with `Choice`, because the result is handed back to it as
 * `styles`.
 */
const STYLE = ThemeManager.defineComponent('Components.Form.UI.RadioButton', {
  ...choiceSheet,
  alignRight: { justifyContent: 'flex-end' },
});

const ICON_STYLE = ThemeManager.defineComponent('Components.Form.UI.RadioButtonIcon', {
  radioButtonIconContainer: {
    ...circle(RADIO_BUTTON_SIZE),
    backgroundColor: Colors.backgroundLight,
    alignItems: 'center',
    justifyContent: 'center',
  },
  radioButtonIconContainerError: { borderColor: Colors.negative },
  radioButtonIconContainerDisabled: { borderColor: Colors.disabled },
  icon: { ...circle(RADIO_BUTTON_SIZE * 0.7), backgroundColor: Colors.textDark },
});

const GROUP_STYLE = ThemeManager.defineComponent('Components.Form.UI.RadioButtonGroup', {
  container: { width: '100%' },
  labelContainer: { marginBottom: 14, alignItems: 'flex-start' },
  errorTextContainer: { paddingHorizontal: 14, paddingVertical: 4 },
});

interface RadioButtonIconProps {
  selected?: boolean;
  hasError?: boolean;
  disabled?: boolean;
  iconStyle?: StyleProp<ViewStyle>;
  iconContainerStyle?: StyleProp<ViewStyle>;
}

/**
 * Later styles win: the border of an error replaces a custom one, and the disabled border replaces
 * both.
 */
export const RadioButtonIcon = ({ selected, hasError, disabled, ...looks }: RadioButtonIconProps) => {
  const styles = useStyle(ICON_STYLE);
  return (
    <View
      style={[
        styles.radioButtonIconContainer,
        looks.iconContainerStyle,
        hasError && styles.radioButtonIconContainerError,
        disabled && styles.radioButtonIconContainerDisabled,
      ]}
    >
      {selected ? <View style={[styles.icon, looks.iconStyle]} /> : null}
    </View>
  );
};

interface RadioButtonProps extends ChoiceProps {
  label: string;
  selected?: boolean;
  color?: ColorValue;
  labelStyle?: StyleProp<TextStyle>;
  onPress?: (label: string) => void;
  onLongPress?: (label: string) => void;
}

export const RadioButton = (props: RadioButtonProps) => {
  // `disabled` goes to the icon and isn't among the props for `Choice`. `errorMessage` stays in
  // `rest`, so `Choice` gets the text while the icon gets a mere yes or no.
  const { selected = false, color, label, disabled, labelStyle, onPress, onLongPress, ...rest } = props;
  const styles = useStyle(STYLE);
  // One colour paints the container's border, the ring and the dot. Without it this is undefined,
  // and the themed colours stay.
  const border = color ? { borderColor: color } : undefined;
  return (
    <Choice
      accessibilityRole="radio"
      accessibilityState={{ checked: selected }}
      {...rest}
      containerStyle={[rest.containerStyle, border]}
      mark={
        <RadioButtonIcon
          disabled={disabled}
          hasError={!!rest.errorMessage}
          iconContainerStyle={border}
          iconStyle={border && { ...border, backgroundColor: color }}
          selected={selected}
        />
      }
      onLongPress={() => onLongPress?.(label)}
      onPress={() => onPress?.(label)}
      styles={styles}
      words={<StyledText style={[styles.label, labelStyle]}>{label}</StyledText>}
      wrapperStyle={[rest.alignRight && styles.alignRight, rest.wrapperStyle]}
    />
  );
};

export interface RadioButtonGroupProps {
  /**
   * The texts have to differ: each one is the label, the React key and the value that is compared,
   * so two equal ones would be selected together.
   */
  options?: readonly string[];
  selectedOption?: string;
  label?: string;
  /**
   * Shown once below the list. The buttons don't get it, so their rings keep their colour.
   */
  errorMessage?: string;
  disabled?: boolean;
  /** Below each button. */
  spacing?: number;
  onSelectionChanged?: (option: string) => void;
  containerStyle?: StyleProp<ViewStyle>;
  errorStyle?: StyleProp<TextStyle>;
}

export const RadioButtonGroup = ({ options, label, spacing = 10, ...props }: RadioButtonGroupProps) => {
  const styles = useStyle(GROUP_STYLE);
  // Without options the label and the error line are still drawn, with no buttons between them.
  // Without a `selectedOption` no button is selected.
  return (
    <View accessibilityLabel={label} accessibilityRole="radiogroup" style={[styles.container, props.containerStyle]}>
      <View style={styles.labelContainer}>
        <StyledText fontSize="medium">{label}</StyledText>
      </View>
      {options?.map((option) => (
        <RadioButton
          containerStyle={{ marginBottom: spacing }}
          disabled={props.disabled}
          key={option}
          label={option}
          onPress={props.onSelectionChanged}
          selected={option === props.selectedOption}
        />
      ))}
      <ErrorLine containerStyle={styles.errorTextContainer} message={props.errorMessage} style={props.errorStyle} />
    </View>
  );
};
