/*
 * Lays out a mark and its words in one touchable row, with the error message beneath. The caller
 * supplies both pieces and a sheet with the keys of `choiceSheet`; this code decides their order,
 * logs presses and merges styles.
 */
import type { ReactElement } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Analytics, AnalyticsData } from '../../analytics';
import { Touchable } from '../controls/Touchable';
import type { Tracking } from '../controls/TrackedTouchable';
import type { TouchableProps } from '../controls/touchableTypes';
import type { SheetEntry, SheetStyle } from '../theme/sheetBuilder';
import { ErrorLine } from './ErrorLine';

/**
 * The wrapper takes the full width and the container wraps, which sends the error line to a row of
 * its own. `satisfies` checks the entries but keeps the exact keys, from which `RowProps` derives
 * the sheet it demands.
 */
export const choiceSheet = {
  container: { width: '100%', flexDirection: 'row', flexWrap: 'wrap' },
  wrapper: { flexGrow: 1, width: '100%', flexDirection: 'row', alignItems: 'center' },
  label: { marginHorizontal: 10, flexShrink: 1 },
  errorContainer: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', justifyContent: 'flex-end' },
} satisfies Record<string, SheetEntry>;

export interface ChoiceProps
  extends Omit<TouchableProps, 'children' | 'disabled' | 'onPress' | 'onLongPress'>,
    Tracking {
  label?: string;
  /** The mark stands after the label. */
  alignRight?: boolean;
  errorMessage?: string;
  /** Changes the look only: presses still arrive. */
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
  errorStyle?: StyleProp<TextStyle>;
  errorContainerStyle?: StyleProp<ViewStyle>;
}

/**
 * `disabled` is left out so that it can't reach the touchable and block presses.
 */
interface RowProps extends Omit<ChoiceProps, 'label' | 'disabled'> {
  styles: Record<keyof typeof choiceSheet, SheetStyle>;
  mark: ReactElement;
  words: ReactElement;
  onPress?: () => void;
  onLongPress?: () => void;
}

/** Halfway to the next row of a group. */
const REACH = { top: 5, bottom: 5 };

/** The row of a check box or a radio button, all of which takes the press. */
export const Choice = (props: RowProps) => {
  const { styles, mark, words, alignRight, analyticsName, analyticsParams, onPress, onLongPress, ...looks } = props;
  const { errorMessage, containerStyle, wrapperStyle, errorStyle, errorContainerStyle, style, ...rest } = looks;
  // Logs before it calls the handler, so the event is sent even if the handler throws. Without an
  // `analyticsName` only the handler runs; a long press logs the same event as a short one.
  const logged = (handler?: () => void) => () => {
    if (analyticsName) Analytics.logEvent(new AnalyticsData(analyticsName, { ...analyticsParams }));
    handler?.();
  };
  // The rest may replace the opacity and the reach set before it, but not the logged handlers or
  // the merged style after it.
  return (
    <Touchable
      activeOpacity={1}
      hitSlop={REACH}
      {...rest}
      onLongPress={logged(onLongPress)}
      onPress={logged(onPress)}
      style={[styles.container, containerStyle, style]}
    >
      <View style={[styles.wrapper, wrapperStyle]}>
        {alignRight ? words : mark}
        {alignRight ? mark : words}
      </View>
      <ErrorLine
        containerStyle={[styles.errorContainer, errorContainerStyle]}
        message={errorMessage}
        style={errorStyle}
      />
    </Touchable>
  );
};
