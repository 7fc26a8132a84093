import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, Text, type TextStyle, View } from 'react-native';
import { CallCenterButton } from '../../subscription/ui';
import { dialogColumn } from '../../ui';
import { TrackedTouchable, type TrackedTouchableProps } from '../../ui/ui';
import { useFeatureDialogStyle } from './style';

interface DialogPageProps {
  children: ReactNode;
  footer?: ReactNode;
}

/** A dialog's content, which scrolls above the keyboard, and the call centre at its foot. */
export const DialogPage = ({ children, footer = <CallCenterButton /> }: DialogPageProps) => (
  <View style={useFeatureDialogStyle().modalWrapper}>
    <ScrollView
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={dialogColumn}
      keyboardShouldPersistTaps="handled"
    >
      {children}
    </ScrollView>
    {footer}
  </View>
);

/** Why the last try failed. Nothing without a text. */
export const ErrorText = ({ text }: { text?: string | null }) => {
  const { error } = useFeatureDialogStyle();
  return text ? (
    <Text accessibilityLiveRegion="polite" role="alert" style={error}>
      {text}
    </Text>
  ) : null;
};

interface TextLinkProps extends Omit<TrackedTouchableProps, 'children' | 'style'> {
  children: string;
  textStyle: StyleProp<TextStyle>;
}

const target = { alignSelf: 'center', justifyContent: 'center', minHeight: 44, paddingHorizontal: 8 } as const;

/** A way on, in words, on a line of its own. */
export const TextLink = ({ children, textStyle, ...rest }: TextLinkProps) => (
  <TrackedTouchable style={target} {...rest}>
    <Text style={textStyle}>{children}</Text>
  </TrackedTouchable>
);
