/*
 * Lays out the inside of a notice from top to bottom: icon, headline, body text, the caller's own
 * children, a main button, a footer and the call centre button. A caller can describe the main
 * button through properties or pass its own buttons as children, as InfoModal does. The icon,
 * headline, main button and footer take no room when they are absent; the call centre button is
 * always there.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { device } from '../../../platform/device';
import { CallCenterButton } from '../../subscription/ui';
import { Icons, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Button, type ButtonProps, Icon } from '../../ui/ui';

const { Colors, FontStyles } = Themed;

/**
 * With flexGrow the container fills at least the height of the scroll view, and flex-end moves
 * short content to its bottom edge. Longer content makes the container grow, and then it scrolls.
 */
const STYLE = ThemeManager.defineComponent('StandardModalLayout', {
  container: { flexGrow: 1, justifyContent: 'flex-end' },
  content: { alignItems: 'center', paddingTop: 32, paddingHorizontal: 24 },
  icon: { marginBottom: 16 },
  headline: { ...FontStyles.bold, fontSize: 24, lineHeight: 30, textAlign: 'center', color: Colors.textDark },
  bodyText: {
    ...FontStyles.regular,
    fontSize: 16,
    lineHeight: 23,
    marginTop: 12,
    marginBottom: 16,
    textAlign: 'center',
    color: Colors.textDark,
  },
  children: { alignSelf: 'stretch', alignItems: 'center' },
  buttonContainer: { alignSelf: 'stretch', marginTop: 8 },
  button: { height: 45, backgroundColor: Colors.accent },
  footer: { flexDirection: 'row', justifyContent: 'center', marginTop: 16 },
  footerText: { ...FontStyles.regular, fontSize: 12, textAlign: 'center', color: Colors.textDark },
  callCenter: { marginTop: 48, marginBottom: device.os === 'ios' ? 20 : 0 },
});

/**
 * The picked properties leave out the button's styles on purpose of type: they are spread after
 * the fixed ones below, so a style passed along would replace the layout's.
 */
type MainButton = { label: string } & Pick<
  ButtonProps,
  'onPress' | 'analyticsName' | 'analyticsParams' | 'testID' | 'textStyle' | 'disabled' | 'loading'
>;

interface StandardModalLayoutProps {
  icon?: keyof typeof Icons;
  headline?: string;
  /**
   * Its text element is drawn even without a value, so the margins of 12 and 16 points remain.
   */
  bodyText?: string;
  children?: ReactNode;
  buttonProperties?: MainButton;
  /**
   * A plain string gets the small footer style; any other node is placed in the row as it is and
   * brings its own.
   */
  footer?: ReactNode;
}

/** The inside of a notice sheet. It scrolls when its text is long or large. */
export const StandardModalLayout = (props: StandardModalLayoutProps) => {
  const { icon, headline, bodyText, children, buttonProperties, footer } = props;
  const styles = useStyle(STYLE);
  // The icon takes its colour as a property, so the colour is read from the theme here and not
  // from the style sheet.
  const { colors } = useTheme();
  // The label becomes the button's content, and the rest is spread onto it. Taking analyticsName
  // out first keeps an undefined one from overwriting the empty default. The empty object only
  // makes the destructuring possible; whether a button is drawn depends on buttonProperties
  // itself.
  const { label, analyticsName = '', ...button } = buttonProperties ?? {};
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.container}>
      <View style={styles.content}>
        {icon && Icons[icon] ? <Icon color={colors.accent} name={Icons[icon]} size={68} style={styles.icon} /> : null}
        {headline ? (
          <Text accessibilityRole="header" style={styles.headline}>
            {headline}
          </Text>
        ) : null}
        <Text style={styles.bodyText}>{bodyText}</Text>
        <View style={styles.children}>{children}</View>
        {buttonProperties ? (
          <Button
            analyticsName={analyticsName}
            containerStyle={styles.buttonContainer}
            style={styles.button}
            {...button}
          >
            {label}
          </Button>
        ) : null}
        {footer ? (
          <View style={styles.footer}>
            {typeof footer === 'string' ? <Text style={styles.footerText}>{footer}</Text> : footer}
          </View>
        ) : null}
      </View>
      <View style={styles.callCenter}>
        <CallCenterButton />
      </View>
    </ScrollView>
  );
};
