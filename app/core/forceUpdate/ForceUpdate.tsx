/*
 * Draws the screen that tells the reader to update and offers one button, which opens the store's
 * address for the app. It holds no state and has no way to close it. While it is shown, it also
 * takes over Android's back button.
 */
import { useEffect } from 'react';
import { BackHandler, Text, View } from 'react-native';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { ThemedSafeAreaView, TrackedTouchable } from '../../ui/ui';
import { openLink } from '../utils/openLink';
import { getStoreIntentURL } from '../utils/store';

const STYLE = ThemeManager.defineComponent('ForceUpdate', {
  container: {
    flex: 1,
    justifyContent: 'center',
    alignItems: 'center',
    paddingHorizontal: 24,
    backgroundColor: Themed.Colors.primaryLight,
  },
  title: {
    ...Themed.FontStyles.bold,
    fontSize: 26,
    lineHeight: 32,
    textAlign: 'center',
    marginBottom: 24,
    color: Themed.Colors.textDark,
  },
  button: {
    minHeight: 48,
    paddingHorizontal: 32,
    borderRadius: 24,
    justifyContent: 'center',
    backgroundColor: Themed.Colors.accent,
  },
  label: { ...Themed.FontStyles.bold, fontSize: 17, color: Themed.Colors.primaryLight },
});

/** Stands in place of the whole app while the installed version is too old. */
export const ForceUpdate = () => {
  const { t } = useTranslation();
  const styles = useStyle(STYLE);
  // Returning true tells React Native that the press is dealt with, so the back button neither
  // leaves the app nor reaches listeners registered earlier. The empty dependency list registers
  // it once, and the clean-up gives the button back when the screen goes.
  useEffect(() => {
    const staysHere = BackHandler.addEventListener('hardwareBackPress', () => true);
    return () => staysHere.remove();
  }, []);
  // The title grows with the reader's text size, but the button's label does not, as it turns font
  // scaling off.
  return (
    <ThemedSafeAreaView style={{ flex: 1 }}>
      <View style={styles.container}>
        <Text accessibilityRole="header" style={styles.title}>
          {t('common~Your app is out of date')}
        </Text>
        <TrackedTouchable
          analyticsName="ForceUpdate_UpdateNow"
          style={styles.button}
          onPress={() => void openLink(getStoreIntentURL())}
        >
          <Text allowFontScaling={false} style={styles.label}>
            {t('common~Update now')}
          </Text>
        </TrackedTouchable>
      </View>
    </ThemedSafeAreaView>
  );
};
