// What several dialogs of a deletion share.
import type { ReactNode } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { DialogPage, pieces } from '../../auth/verification/ui';
import { useSelector } from '../../core';
import { ConfigSelectors } from '../../core/config';
import { deepLink } from '../../navigation/links';
import { CallCenterButton } from '../../subscription/ui';
import { type GlyphName, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Button, Heading, Icon, OrvoModal, Touchable, TrackedTouchable } from '../../ui/ui';

const { Colors, FontSizes, FontStyles } = Themed;

/** Of lists and choices, which read from the left. */
export const plainText = { ...FontStyles.regular, fontSize: FontSizes.h5, lineHeight: 21, color: Colors.textDark };

/**
 * The keys page and section are also the values of the header's type, which picks its style by
 * name. A new type needs a style under the same key.
 */
const HEADER = ThemeManager.defineComponent('DPHeader', {
  icon: pieces.icon,
  page: pieces.heading,
  section: { ...plainText, ...FontStyles.bold },
});

interface DPHeaderProps {
  title: string;
  iconName?: GlyphName;
  type?: 'page' | 'section';
}

/**
 * A header without a type gets the page look, and no space is taken when there is no icon.
 */
export const DPHeader = ({ title, iconName, type = 'page' }: DPHeaderProps) => {
  const styles = useStyle(HEADER);
  return (
    <View>
      {iconName ? <Icon name={iconName} size={64} style={styles.icon} /> : null}
      <Heading style={styles[type]}>{title}</Heading>
    </View>
  );
};

/**
 * The top margin of the shared message style is removed, because the column of a step already puts
 * a gap of 16 between its children.
 */
const PARAGRAPH = ThemeManager.defineComponent('DPParagraph', { text: { ...pieces.message, marginTop: 0 } });

/**
 * The text may be a node as well as a string, so a translated sentence with a styled part, such as
 * a bold address, fits in.
 */
export const DPParagraph = ({ text }: { text: ReactNode }) => <Text style={useStyle(PARAGRAPH).text}>{text}</Text>;

const FOOTER = ThemeManager.defineComponent('DPFooter', { footer: { marginTop: 4 } });

/**
 * Offers the call centre at the foot of a step. It goes into the footer of DPStep, outside the
 * column and its gap.
 */
export const DPFooter = () => (
  <View style={useStyle(FOOTER).footer}>
    <CallCenterButton />
  </View>
);

/**
 * Direct children of a step are spaced by this gap, so they need no margins between them.
 */
const STEP = ThemeManager.defineComponent('DPStep', { column: { ...pieces.container, gap: 16 } });

/** One step of a deletion, in the frame of the account's dialogs. */
export const DPStep = ({ children, footer = null }: { children: ReactNode; footer?: ReactNode }) => (
  <OrvoModal analyticsCloseEvent={AnalyticsEvents.NAVIGATE_BACK} enableKeyboardAvoidingView={false}>
    <DialogPage footer={footer}>
      <View style={useStyle(STEP).column}>{children}</View>
    </DialogPage>
  </OrvoModal>
);

/**
 * The minimum height of 44 keeps the quiet button easy to hit although it looks like a line of
 * text.
 */
const BUTTONS = ThemeManager.defineComponent('DPActionButtonGroup', {
  textButton: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    marginTop: 4,
  },
  label: {
    ...FontStyles.regular,
    flexShrink: 1,
    fontSize: FontSizes.regular,
    color: Colors.textDark,
    textDecorationLine: 'underline',
  },
  inactive: { color: Colors.disabled },
});

/**
 * Neither callback gets an argument: the owner keeps the consent, the reason and the password, and
 * decides what a press means.
 */
interface DPActionButtonGroupProps {
  actionText: string;
  actionOnPress: () => void;
  cancelActionText: string;
  /** Also while the button looks inactive: its owner says what is missing. */
  cancelActionOnPress: () => void;
  /**
   * Changes the colour of the label and nothing else. With false and no loading, the label is grey
   * but a press still reaches cancelActionOnPress, so that callback has to check its own
   * conditions.
   */
  cancelActionEnabled: boolean;
  /**
   * Stands before the label and isn't recoloured here, so the owner has to pass it in the matching
   * inactive look.
   */
  cancelButtonIcon?: ReactNode;
  /** Neither button takes a press. */
  loading?: boolean;
}

/** The action keeps the profile, and is the loud choice. The quiet "cancel action" deletes it. */
export const DPActionButtonGroup = ({
  actionText,
  actionOnPress,
  cancelActionText,
  cancelActionOnPress,
  cancelActionEnabled,
  cancelButtonIcon,
  loading,
}: DPActionButtonGroupProps) => {
  // Loading outweighs cancelActionEnabled: with both true, the two buttons are disabled, the label
  // is grey and a spinner follows it. Disabling them prevents a second submission while the first
  // is running.
  const styles = useStyle(BUTTONS);
  const { colors } = useTheme();
  return (
    <View>
      <Button analyticsName={AnalyticsEvents.NAVIGATE_BACK} disabled={loading} onPress={actionOnPress}>
        {actionText}
      </Button>
      <Touchable accessibilityRole="button" disabled={loading} onPress={cancelActionOnPress} style={styles.textButton}>
        {cancelButtonIcon}
        <Text style={[styles.label, (loading || !cancelActionEnabled) && styles.inactive]}>{cancelActionText}</Text>
        {loading ? <ActivityIndicator color={colors.textDark} /> : null}
      </Touchable>
    </View>
  );
};

const NUMBER = ThemeManager.defineComponent('DPDialableText', {
  number: { ...FontStyles.bold, fontSize: FontSizes.large, color: Colors.link, textAlign: 'center' },
});

/** The call centre's number, where one is configured. */
export const DPDialableText = () => {
  // Both hooks run before the early return below, since React needs the same hooks in the same
  // order on each render.
  const styles = useStyle(NUMBER);
  const number = useSelector(ConfigSelectors.getCallCenterNumber);
  // Nothing is rendered without a number, so a sentence that leads up to it in the calling dialog
  // stays on its own.
  if (!number) return null;
  return (
    <TrackedTouchable
      accessibilityRole="link"
      analyticsName={AnalyticsEvents.CALL_CENTER_LINK}
      hitSlop={12}
      onPress={() => deepLink(`tel:${number}`)}
    >
      <Text style={styles.number}>{number}</Text>
    </TrackedTouchable>
  );
};
