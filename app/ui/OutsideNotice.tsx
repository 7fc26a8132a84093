/*
 * Fills the place of a web page with a centred sentence naming the host and one button below it.
 * Pressing the button hands `url` to the system through Linking. `host` is only shown and plays no
 * part in what is opened.
 */
import { Linking, Pressable, StyleSheet, Text, View } from 'react-native';
import type { OutsideNoticeProps } from '../../platform/webView/outsideNotice';
import { useTranslation } from '../i18n';
import { CommonColors } from './theme/colors';
import { fontStyles } from './theme/fonts';

const { DarkGrey, White } = CommonColors;

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16, gap: 24, backgroundColor: White },
  text: { ...fontStyles.regular, fontSize: 18, lineHeight: 24, color: DarkGrey, textAlign: 'center' },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 24,
    borderRadius: 22,
    backgroundColor: DarkGrey,
  },
  label: { ...fontStyles.regular, fontSize: 17, color: White },
});

/** Offers to open a page outside the app, in the place of the page. */
export const OutsideNotice = ({ url, host }: OutsideNoticeProps) => {
  const { t } = useTranslation('webBrowser');
  // The English sentence is the key of the translation, and the host goes in as a parameter, so
  // one entry serves every host.
  return (
    <View style={styles.box}>
      <Text style={styles.text}>{t('{{ host }} opens outside the app', { host })}</Text>
      <Pressable accessibilityRole="link" onPress={() => Linking.openURL(url)} style={styles.button}>
        <Text style={styles.label}>{t('View on Web')}</Text>
      </Pressable>
    </View>
  );
};
