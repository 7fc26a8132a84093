/*
 * Offers one button per test account while nobody is signed in, and a single sign-out button
 * otherwise. The user in the store decides between the two, so a finished sign-in or sign-out
 * swaps them without local state.
 */
import { Text, View } from 'react-native';
import { LegacyAuthSelectors, signInWithEmail, signOut } from '../../auth';
import { useDispatch, useSelector } from '../../core';
import { useConfig } from '../../core/config';
import { ThemeManager, useStyle } from '../../ui';
import { DebugButton } from '../DebugButton';
import { heading } from '../style';

const STYLE = ThemeManager.defineComponent('debug.quickSignIn', {
  heading,
  buttonsContainer: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
});

/**
 * The first entry is the stem of two configuration keys: 'subbedWithApple' leads to
 * subbedWithAppleEmail and subbedWithApplePassword. The const assertion lets those composed keys
 * be type-checked, so a new account needs both keys in the configuration's type.
 */
const accounts = [
  ['subbedWithAndroid', 'Subbed with android'],
  ['lapsedSubscription', 'Lapsed subscription'],
  ['subbedWithDebitCard', 'Subbed with debit card'],
  ['subbedWithApple', 'Subbed with apple'],
  ['subbedWithDebitOrder', 'Subbed with debit order'],
] as const;

/** Signs in a test account. Addresses and passwords come from an environment's remote configuration alone. */
export const QuickSignIn = () => {
  const styles = useStyle(STYLE);
  const dispatch = useDispatch();
  const user = useSelector(LegacyAuthSelectors.getUser);
  const { quickSignIn } = useConfig();
  // An account that the configuration lacks is still dispatched, with empty strings for address
  // and password.
  const signIn = (account: (typeof accounts)[number][0]) =>
    dispatch(signInWithEmail(quickSignIn?.[`${account}Email`] ?? '', quickSignIn?.[`${account}Password`] ?? ''));
  return (
    <View>
      <Text accessibilityRole="header" style={styles.heading}>
        Quick Sign in
      </Text>
      {user ? (
        <DebugButton analyticsName="logout_link" onPress={() => dispatch(signOut())}>
          Sign out
        </DebugButton>
      ) : (
        <View style={styles.buttonsContainer}>
          {accounts.map(([account, label]) => (
            <DebugButton analyticsName="login_submit" key={account} onPress={() => signIn(account)}>
              {label}
            </DebugButton>
          ))}
        </View>
      )}
    </View>
  );
};
