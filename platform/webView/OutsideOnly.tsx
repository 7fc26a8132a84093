import { useEffect } from 'react';
import { Linking, Pressable, StyleSheet, Text, View } from 'react-native';
import { translate } from '../../app/i18n';
import { CommonColors } from '../../app/ui/theme/colors';
import { fontStyles } from '../../app/ui/theme/fonts';
import type { WebViewProps } from './types';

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

const hostOf = (url: string) => /^https?:\/\/(?:www\.)?([^/:?#]+)/i.exec(url)?.[1];

/** Two lines, the button and the room around them. */
const HEIGHT = 148;

interface OutsideOnlyProps extends Pick<WebViewProps, 'onContentSizeChange' | 'onLoadEnd' | 'onNavigationStateChange'> {
  url: string;
}

/** In the place of a page that a browser's frame can't look after. */
export const OutsideOnly = ({ url, onContentSizeChange, onLoadEnd, onNavigationStateChange }: OutsideOnlyProps) => {
  // Who waits for the page waits no longer.
  // biome-ignore lint/correctness/useExhaustiveDependencies: told once for each page.
  useEffect(() => {
    const state = { url, title: '', loading: false, canGoBack: false };
    onLoadEnd?.(state);
    onNavigationStateChange?.(state);
    onContentSizeChange?.({ width: 0, height: HEIGHT });
  }, [url]);

  const host = hostOf(url);
  if (!host) return <View style={styles.box} />;
  return (
    <View style={styles.box}>
      <Text style={styles.text}>{translate('webBrowser~{{ host }} opens outside the app', { host })}</Text>
      <Pressable accessibilityRole="link" onPress={() => Linking.openURL(url)} style={styles.button}>
        <Text style={styles.label}>{translate('webBrowser~View on Web')}</Text>
      </Pressable>
    </View>
  );
};
