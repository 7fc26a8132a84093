// What the panel's sections are made of.
import type { ReactNode } from 'react';
import { Platform, Text, TextInput, type TextInputProps, View } from 'react-native';
import { Colors } from '../ui';
import { Switch, Touchable } from '../ui/ui';
import { useDebugStyle } from './style';

export const Section = ({ heading, children }: { heading: string; children?: ReactNode }) => (
  <View>
    <Text accessibilityRole="header" style={useDebugStyle().heading}>
      {heading}
    </Text>
    {children}
  </View>
);

export const SubHeading = ({ children }: { children: string }) => (
  <Text style={useDebugStyle().subHeading}>{children}</Text>
);

export const Label = ({ children }: { children: string }) => <Text style={useDebugStyle().label}>{children}</Text>;

export const Note = ({ children }: { children: string }) => (
  <Text selectable style={useDebugStyle().text}>
    {children}
  </Text>
);

/** A label at the left, its control at the right. */
export const Row = ({ label, children }: { label: string; children: ReactNode }) => {
  const styles = useDebugStyle();
  return (
    <View style={styles.switchCt}>
      <Text style={[styles.label, styles.flex]}>{label}</Text>
      {children}
    </View>
  );
};

/** On the panel's dark ground the theme's blue would look like "off", and its pale grey like "on". */
const trackColor = { false: Colors.separator, true: Colors.success };

interface SwitchRowProps {
  label: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
}

export const SwitchRow = ({ label, ...state }: SwitchRowProps) => (
  <Row label={label}>
    <Switch accessibilityLabel={label} trackColor={trackColor} {...state} />
  </Row>
);

interface FieldProps extends TextInputProps {
  label: string;
  /** For a field that stands right under a heading of the same words. */
  hidesLabel?: boolean;
}

/** One line under its label; three with `multiline`. */
export const Field = ({ label, hidesLabel, ...input }: FieldProps) => {
  const styles = useDebugStyle();
  return (
    <>
      {hidesLabel ? null : <Label>{label}</Label>}
      <TextInput
        accessibilityLabel={label.trim()}
        autoCapitalize="none"
        autoCorrect={false}
        numberOfLines={input.multiline ? 3 : 1}
        style={[styles.textInput, input.multiline && styles.multilineInput]}
        {...input}
      />
    </>
  );
};

const asShown = (value: unknown) =>
  typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value ?? '');

/**
 * A value to select and copy; records and lists as JSON. Android selects nothing in a field that is read-only, so on
 * phones it is an ordinary one, without a keyboard, whose value nothing changes.
 */
export const Readout = ({ value, ...field }: Omit<FieldProps, 'value'> & { value: unknown }) => (
  <Field {...field} readOnly={Platform.OS === 'web'} showSoftInputOnFocus={false} value={asShown(value)} />
);

interface ChipsProps<Value> {
  /** What is chosen here, for screen readers. */
  name: string;
  choices: [label: string, value: Value][];
  current: Value | undefined;
  onPress: (value: Value) => void;
}

export const Chips = <Value,>({ name, choices, current, onPress }: ChipsProps<Value>) => {
  const styles = useDebugStyle();
  return (
    <View accessibilityLabel={name} accessibilityRole="radiogroup" style={styles.tableCt}>
      {choices.map(([label, value]) => (
        <Touchable
          accessibilityRole="radio"
          accessibilityState={{ checked: value === current }}
          key={label}
          onPress={() => onPress(value)}
          style={[styles.chip, value === current && styles.currentChip]}
        >
          <Text style={[styles.chipText, value === current && styles.currentChipText]}>{label}</Text>
        </Touchable>
      ))}
    </View>
  );
};
