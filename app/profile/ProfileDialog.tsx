/*
 * Gives the profile's dialogs a common frame and the text pieces that go into it. A dialog passes
 * its content as children, which scroll together with the header, while the call centre button
 * stays below the scrolling part. All of them share one style sheet.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { AnalyticsEvents } from '../analytics';
import { CallCenterButton } from '../subscription/ui';
import { type GlyphName, Themed, ThemeManager, useStyle, useTheme } from '../ui';
import { Icon, OrvoModal } from '../ui/ui';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * Kept outside the sheet because two entries use it: text as it stands, and paragraph with
 * centring added.
 */
const text = { ...FontStyles.regular, fontSize: FontSizes.h5, lineHeight: 21, color: Colors.textDark };

const STYLE = ThemeManager.defineComponent('ProfileDialog', {
  content: { paddingHorizontal: 20, paddingBottom: 20, gap: 16 },
  header: { alignItems: 'center', gap: 12 },
  title: {
    ...FontStyles.bold,
    fontSize: FontSizes.xlarge,
    lineHeight: 30,
    color: Colors.textDark,
    textAlign: 'center',
  },
  text,
  paragraph: { ...text, textAlign: 'center' },
  bold: FontStyles.bold,
  underlined: { textDecorationLine: 'underline' },
  link: { minHeight: 44, justifyContent: 'center' },
  error: { ...FontStyles.bold, fontSize: FontSizes.medium, lineHeight: 20, color: Colors.error, textAlign: 'center' },
});

/**
 * Lets a dialog's own content match the frame. As a hook it may be called only while a component
 * draws.
 */
export const useProfileDialogStyle = () => useStyle(STYLE);

interface ProfileDialogProps {
  title: string;
  titleTestID?: string;
  iconName?: GlyphName;
  /** Logged when the cross or the backdrop closes it. */
  closeEvent?: string;
  children: ReactNode;
}

/** The frame of the profile's dialogs: glyph, title, what scrolls, and the call centre at the foot. */
export const ProfileDialog = ({ title, titleTestID, iconName, closeEvent, children }: ProfileDialogProps) => {
  const styles = useProfileDialogStyle();
  const { colors } = useTheme();
  // Without a closeEvent, closing is logged as NAVIGATE_BACK. With 'handled', a button in the
  // content gets the tap while the keyboard is open; by default that tap would just close the
  // keyboard.
  return (
    <OrvoModal analyticsCloseEvent={closeEvent ?? AnalyticsEvents.NAVIGATE_BACK}>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <View style={styles.header}>
          {iconName ? <Icon color={colors.link} name={iconName} size={64} /> : null}
          <Text accessibilityRole="header" style={styles.title} testID={titleTestID}>
            {title}
          </Text>
        </View>
        {children}
      </ScrollView>
      <CallCenterButton />
    </OrvoModal>
  );
};

export const Paragraph = ({ children }: { children: ReactNode }) => (
  <Text style={useProfileDialogStyle().paragraph}>{children}</Text>
);

/** Nothing without a text. */
export const ErrorText = ({ text }: { text?: string | null }) => {
  // The hook runs before the text is tested, so the order of hooks holds when an error comes or
  // goes.
  const styles = useProfileDialogStyle();
  return text ? (
    <Text accessibilityLiveRegion="polite" accessibilityRole="alert" style={styles.error}>
      {text}
    </Text>
  ) : null;
};
