/*
 * Turns a section model into a heading and a list of pressable rows. The models are built by hooks
 * in other modules; this code only draws them and holds no state. Each row reads its flags to
 * decide whether it appears, how it is coloured and which title it shows, and a press runs the
 * model's own `link`, dimmed or not.
 */
import { Text, View } from 'react-native';
import { AnalyticsParams, AnalyticsScreens } from '../../analytics';
import type { Drawing } from '../../core/config';
import { createIdFromPrefix, type GlyphName, profileTestIds, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Icon, TrackedTouchable } from '../../ui/ui';
import { PendingIndicator } from '../PendingIndicator';
import { row } from '../rowStyle';

export interface ProfileRowModel {
  title: string;
  /**
   * Serves as the React key as well as the end of the row's test id, so it must be unique within
   * its section.
   */
  testId: string;
  link: () => void;
  /** The event of a press. */
  analytics: string;
  icon?: GlyphName;
  image?: Drawing;
  /** Dims the row. It still acts: its route asks the reader to sign in or to subscribe. */
  disabled?: boolean;
  /**
   * Replaces `title` while the row is disabled; if it is missing or empty, `title` stays.
   */
  disabledTitle?: string;
  /**
   * Keeps the text at full colour in a disabled row. The icon still takes its disabled colour.
   */
  persistTextColor?: boolean;
  /** In the colour that marks what subscribers get. */
  useSubscriptionIcon?: boolean;
  showArrow?: boolean;
  /**
   * The row stays in `children` but renders nothing, so a builder can list it unconditionally.
   */
  doNotDisplay?: boolean;
  hasPending?: boolean;
}

export interface ProfileSectionModel {
  title: string;
  children: ProfileRowModel[];
}

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('ProfileSection', {
  title: {
    ...FontStyles.bold,
    fontSize: FontSizes.small,
    lineHeight: 16,
    letterSpacing: 1,
    textTransform: 'uppercase',
    color: Colors.textDark,
    marginHorizontal: 16,
    marginTop: 24,
    marginBottom: 8,
  },
  row,
  picture: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  pending: { position: 'absolute', left: 26, top: 4 },
  text: { ...FontStyles.regular, flex: 1, marginHorizontal: 8, fontSize: FontSizes.regular, color: Colors.textDark },
  dimmed: { color: Colors.disabled },
});

/**
 * Shared by all rows, so the parameters keep one identity between renders.
 */
const SOURCE = { [AnalyticsParams.SOURCE]: AnalyticsScreens.PROFILE };

/**
 * Gives the name of a theme colour, not the colour itself. A disabled subscriber row gets
 * 'accentDisabled', a disabled ordinary row 'disabled'.
 */
const iconColor = ({ disabled, useSubscriptionIcon }: ProfileRowModel) => {
  if (useSubscriptionIcon) return disabled ? 'accentDisabled' : 'accent';
  return disabled ? 'disabled' : 'primaryDark';
};

const ProfileSectionRow = ({ data }: { data: ProfileRowModel }) => {
  const styles = useStyle(STYLE);
  const { colors, fontSizes } = useTheme();
  // Has to stay below the hooks: a row whose flag changes between renders must still call the same
  // hooks.
  if (data.doNotDisplay) return null;
  return (
    <TrackedTouchable
      analyticsName={data.analytics}
      analyticsParams={SOURCE}
      onPress={data.link}
      style={styles.row}
      testID={createIdFromPrefix(profileTestIds.ROW_, data.testId)}
    >
      <View style={styles.picture}>
        {data.icon ? <Icon color={colors[iconColor(data)]} name={data.icon} size={fontSizes.navIconRegular} /> : null}
        {data.image ? <data.image /> : null}
        {data.hasPending ? <PendingIndicator style={styles.pending} /> : null}
      </View>
      <Text style={[styles.text, data.disabled && !data.persistTextColor && styles.dimmed]}>
        {(data.disabled && data.disabledTitle) || data.title}
      </Text>
      {data.showArrow ? <Icon color={colors.textDark} name="icon_arrow_next" size={15} /> : null}
    </TrackedTouchable>
  );
};

export const ProfileSection = ({ profileSection: { title, children } }: { profileSection: ProfileSectionModel }) => (
  <View>
    <Text accessibilityRole="header" style={useStyle(STYLE).title}>
      {title}
    </Text>
    {children.map((data) => (
      <ProfileSectionRow data={data} key={data.testId} />
    ))}
  </View>
);
