import { Linking, Pressable, StyleSheet, Text, View } from 'react-native';
import { translate } from '../../app/i18n';

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16, gap: 8, backgroundColor: '#eceff5' },
  text: { fontSize: 14, color: '#212121' },
  link: { fontSize: 14, color: '#21418d', textDecorationLine: 'underline', padding: 12 },
});

/** In the place of a page that a browser frame can't look after. */
export const OutsideOnly = ({ url }: { url: string }) => (
  <View style={styles.box}>
    <Text style={styles.text}>{translate("webBrowser~Couldn't load this URL")}</Text>
    {/^https?:/i.test(url) && (
      <Pressable accessibilityRole="link" onPress={() => Linking.openURL(url)}>
        <Text style={styles.link}>{translate('webBrowser~View on Web')}</Text>
      </Pressable>
    )}
  </View>
);
