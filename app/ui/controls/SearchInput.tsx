/*
 * Renders a search field with a magnifier on the left and, on the right, a spinner or a control
 * for clearing. The text belongs to the caller: typing goes out through `onChange` and shows once
 * it comes back as `text`. The component itself remembers just whether the field has the focus,
 * which decides on the ring, the clear control and the report that the keyboard has gone. A
 * variant ties the focus to the navigation, so that coming back to a screen focuses its field
 * again.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { TextInput, type TextInputProps, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useTranslation } from '../../i18n';
import { Icon } from '../icons/Icon';
import { Icons } from '../icons/names';
import { createIdFromPrefix, searchTestIds } from '../testIds';
import { useStyle, useTheme } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';
import { focusRing, withoutRing } from './focusRing';
import { Spinner } from './Spinner';
import { TrackedTouchable } from './TrackedTouchable';
import { MOST_GROWTH } from './textGrowth';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('searchInput', {
  searchContainer: { backgroundColor: Colors.backgroundDefault },
  searchInputCt: {
    flexDirection: 'row',
    backgroundColor: Colors.textLight,
    height: 44,
    borderRadius: 20,
    padding: 8,
    paddingLeft: 8,
    margin: 8,
    alignItems: 'center',
    overflow: 'visible',
  },
  iconContainer: { paddingLeft: 8 },
  searchInput: {
    ...FontStyles.regular,
    fontSize: FontSizes.menu,
    color: Colors.textDark,
    flex: 1,
    minWidth: 0,
    alignSelf: 'center',
    backgroundColor: Colors.transparent,
    height: 48,
    paddingLeft: 16,
  },
});

interface RightAlignIconProps {
  onCancelPress?: () => void;
  hasCancel: boolean;
  isLoading: boolean;
}

/**
 * The slot at the right end of the field. Loading goes first: while it lasts, the spinner takes
 * the place of the clear control, even if there is text to clear.
 */
const RightAlignIcon = ({ onCancelPress, hasCancel, isLoading }: RightAlignIconProps) => {
  const { colors } = useTheme();
  const { t } = useTranslation('widgets');
  if (isLoading) return <Spinner color={colors.accent} />;
  if (!hasCancel) return null;
  return (
    <TrackedTouchable
      accessibilityLabel={t('cancel search')}
      analyticsName={AnalyticsEvents.SEARCH_CANCEL}
      hitSlop={8}
      onPress={onCancelPress}
      testID={createIdFromPrefix(searchTestIds.CLEAR_SEARCH_BUTTON)}
    >
      <Icon
        color={colors.primaryDark}
        name={Icons.icon_close}
        size={24}
        style={{ marginLeft: 8, marginRight: 4, padding: 2 }}
        testID={createIdFromPrefix(searchTestIds.CLEAR_SEARCH_ICON)}
      />
    </TrackedTouchable>
  );
};

interface SearchInputProps {
  /**
   * Has to follow `onChange`, or the field falls back to the old text after each key.
   */
  text: string;
  placeholderText?: string;
  onChange?: (text: string) => void;
  keyboardSubmitPress?: TextInputProps['onSubmitEditing'];
  /** What the clear control does: the field doesn't empty itself. */
  deactivateSearchBox?: () => void;
  isLoading?: boolean;
  /**
   * Hides the loading spinner as well, since both share one slot.
   */
  hideClearButton?: boolean;
  /**
   * Called when the field loses the focus, not when the text is submitted.
   */
  onKeyboardDrop?: () => void;
  /** When it becomes true the field takes the keyboard. */
  isFocused?: boolean;
  /**
   * Stops typing; the clear control stays usable.
   */
  disabled?: boolean;
}

export const SearchInput = (props: SearchInputProps) => {
  const { text, placeholderText, onChange, keyboardSubmitPress, deactivateSearchBox, onKeyboardDrop } = props;
  const { isLoading = false, hideClearButton, isFocused = false, disabled } = props;
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('search');
  const input = useRef<TextInput>(null);
  // Kept as state and not as a ref, because the ring and the clear control have to be drawn anew
  // when it changes.
  const [focused, setFocused] = useState(false);

  // Acts on the change to true. A field that was left while `isFocused` stayed true isn't focused
  // again, and a change to false doesn't take the focus away.
  useEffect(() => {
    if (!isFocused) return;
    // Waits until the current work is done before it asks for the focus.
    const nextTurn = setTimeout(() => input.current?.focus());
    // Drops a focus that is still waiting when `isFocused` turns false or the field unmounts, so
    // the keyboard doesn't open for a screen already left.
    return () => clearTimeout(nextTurn);
  }, [isFocused]);

  const leave = () => {
    // Without a focus noted before, there is no keyboard to report as dropped.
    if (focused) onKeyboardDrop?.();
    setFocused(false);
  };

  return (
    <View style={styles.searchContainer}>
      <View style={[styles.searchInputCt, focused && focusRing]}>
        <View style={styles.iconContainer}>
          <Icon accessible={false} color={colors.emptyStateText} name={Icons.icon_nav_search} size={18} />
        </View>
        <TextInput
          accessibilityLabel={t('search input')}
          autoCapitalize="none"
          autoCorrect={false}
          editable={!disabled}
          maxFontSizeMultiplier={MOST_GROWTH}
          onBlur={leave}
          onChangeText={onChange}
          onFocus={() => setFocused(true)}
          onSubmitEditing={keyboardSubmitPress}
          placeholder={placeholderText || t('Search')}
          placeholderTextColor={colors.emptyStateText}
          ref={input}
          returnKeyType="search"
          style={[styles.searchInput, withoutRing]}
          testID={createIdFromPrefix(searchTestIds.SEARCH_INPUT)}
          value={text}
        />
        {hideClearButton ? null : (
          <RightAlignIcon hasCancel={!!text || focused} isLoading={isLoading} onCancelPress={deactivateSearchBox} />
        )}
      </View>
    </View>
  );
};

/** Takes the keyboard each time its screen comes to the front. */
export const SearchInputWithFocus = (props: Omit<SearchInputProps, 'isFocused'>) => (
  <SearchInput {...props} isFocused={useIsFocused()} />
);
