import { Text, View } from 'react-native';
import { useRegistrationStyle } from './registrationStyle';

/** Why the form was refused, under the field that it concerns. */
export const FormError = ({ error, testID }: { error: string; testID?: string }) => {
  const styles = useRegistrationStyle();
  return error ? (
    <View accessibilityLiveRegion="polite" style={styles.errorCt}>
      <Text style={styles.errorText} testID={testID}>
        {error}
      </Text>
    </View>
  ) : null;
};
