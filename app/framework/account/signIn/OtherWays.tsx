import { Text, View } from 'react-native';
import type { Action } from '../../../core';
import { AuthScreens, type SheetStyle } from '../../../ui';
import { OrvoLink } from '../../../ui/orvo/ui';
import { prefixed } from '../parts/Frame';
import type { entranceEntries, ScreenStyles } from '../parts/style';
import { type SocialAuthMode, SocialAuthPanel } from './SocialAuthPanel';

/** An address shorter than this can't be sent. Whether it is one, the service decides. */
export const SHORTEST_EMAIL = 3;

interface OtherWaysProps {
  styles: ScreenStyles & Record<keyof typeof entranceEntries, SheetStyle>;
  mode: SocialAuthMode;
  title: string;
  question: string;
  link: { label: string; analyticsEvent: Action; onPress: () => void };
}

/** Under the button of signing in and of signing up: the social accounts, and the way from the one to the other. */
export const OtherWays = ({ styles, mode, title, question, link }: OtherWaysProps) => (
  <>
    <Text style={styles.otherWays}>{title}</Text>
    <SocialAuthPanel mode={mode} />
    <View style={styles.row}>
      <Text style={styles.question}>{question}</Text>
      <OrvoLink {...link} testID={prefixed(AuthScreens.testIds.SIGN_IN_SIGN_UP_LINK)} textStyle={styles.link} />
    </View>
  </>
);
