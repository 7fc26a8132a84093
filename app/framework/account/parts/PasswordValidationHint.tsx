/*
 * Lists what a new password must contain and marks the rules that are kept. It takes no props and
 * checks nothing itself: it dispatches `prepareValidatePassword` when its screen gains the focus
 * and draws the result from the store.
 */
import { Text, View } from 'react-native';
import { ValidationItem } from '../../../auth/ui';
import { useTranslation } from '../../../i18n';
import { Themed, ThemeManager, useStyle } from '../../../ui';
import { AuthActions, AuthSelectors } from '../../auth';
import { useOrvoSelector } from '../../hooks';
import { onEveryFocus } from './hooks';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('PasswordValidationHint', {
  // The rules come a moment after the screen, which would grow under the reader's finger.
  container: { marginTop: 16, marginHorizontal: 4, minHeight: 104 },
  title: { ...FontStyles.regular, fontSize: FontSizes.h6, lineHeight: 20, color: Colors.textDark, marginBottom: 4 },
});

const usePasswordValidationHintStyles = () => useStyle(STYLE);

/**
 * Made once, when the module loads, so `useFocusEffect` gets the same callback at each render. A
 * new one each time would make it dispatch again after every render.
 */
const PasswordValidationHintHooks = { usePrepareComponent: onEveryFocus(AuthActions.prepareValidatePassword) };

/** The rules of a new password, as the latest `validatePassword` found them. */
export const PasswordValidationHint = () => {
  const { t } = useTranslation('profileSubScreens');
  const styles = usePasswordValidationHintStyles();
  // There may be no result yet, and then the title stands alone. The descriptions serve as keys
  // below, so no two rules may share one.
  const rules = useOrvoSelector((state) => AuthSelectors.validatePasswordInfo(state).result);
  PasswordValidationHintHooks.usePrepareComponent();
  return (
    <View style={styles.container}>
      <Text style={styles.title}>{t('Password must contain:')}</Text>
      {rules?.map(({ description, isValid }) => (
        <ValidationItem isComplete={isValid} key={description} text={description} />
      ))}
    </View>
  );
};
