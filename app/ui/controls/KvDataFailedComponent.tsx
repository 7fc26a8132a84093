/*
 * Shows a message with a button beneath it when something failed to load. It holds no state and
 * starts no request itself: a press only calls the caller's `onPress`, and taking the notice away
 * again is up to the caller.
 */
import { Text, View } from 'react-native';
import { useTranslation } from '../../i18n';
import { useStyle } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';
import { Touchable } from './Touchable';

const { Colors, FontStyles } = Themed;

/**
 * Colours and fonts are named through `Themed` and become actual styles in `useStyle`, when the
 * component renders.
 */
export const STYLE = ThemeManager.defineComponent('KvDataFailedComponent', {
  errorContainer: { marginTop: 40, alignItems: 'center' },
  errorText: { ...FontStyles.bold, fontSize: 24, color: Colors.textDark, textAlign: 'center' },
  errorButton: {
    marginHorizontal: 18,
    marginVertical: 12,
    paddingVertical: 14,
    paddingHorizontal: 24,
    backgroundColor: Colors.primaryDark,
    borderRadius: 28,
  },
  errorButtonText: { ...FontStyles.regular, fontSize: 14, textAlign: 'center', color: Colors.primaryLight },
});

interface DataFailedProps {
  errorText?: string;
  onPress: () => void;
}

/** Says what couldn't be loaded and offers to try again. */
export const KvDataFailedComponent = ({ errorText, onPress }: DataFailedProps) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('components');
  // Only a missing `errorText` brings the general sentence; an empty string is shown as it is. The
  // handler is wrapped so that the caller's function gets no press event as an argument.
  return (
    <View style={styles.errorContainer}>
      <Text style={styles.errorText}>{errorText ?? t("We're sorry, but something went wrong.")}</Text>
      <Touchable accessibilityRole="button" onPress={() => onPress()} style={styles.errorButton}>
        <Text style={styles.errorButtonText}>{t('Please try again')}</Text>
      </Touchable>
    </View>
  );
};
