import { Pressable, View } from 'react-native';
import { deepLink } from '../../../navigation/links';
import { Web, type WebProps } from './Web';

/** An embed that can't be touched itself: a press opens the link behind it. */
export const WebDeepLink = ({ linkEmbedToUrl = '', ...props }: WebProps & { linkEmbedToUrl?: string }) => (
  <Pressable
    accessibilityRole="link"
    onPress={() => linkEmbedToUrl.startsWith('http') && deepLink(linkEmbedToUrl)}
    style={{ flex: 1 }}
  >
    <View pointerEvents="none" style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
      <Web {...props} />
    </View>
  </Pressable>
);
