/*
 * Provides the buttons of a screen's header and the bar that holds them. Both buttons draw their
 * icon through one shared view, which settles the tint, and take their measures from the header
 * style. The back button uses a plain touch area, while the general one is tracked and passes its
 * tracking props on.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { PlatformConstants } from '../../core/config';
import { useTranslation } from '../../i18n';
import { Icon } from '../icons/Icon';
import { type GlyphName, Icons } from '../icons/names';
import { componentsTestIds, createIdFromPrefix } from '../testIds';
import { useTheme } from '../theme/context';
import { useHeaderStyle } from './headerStyle';
import { Touchable } from './Touchable';
import { TrackedTouchable, type Tracking } from './TrackedTouchable';
import { MOST_GROWTH } from './textGrowth';

const backId = createIdFromPrefix(componentsTestIds.HEADER_BACK_BUTTON);
const buttonId = createIdFromPrefix(componentsTestIds.HEADER_BUTTON);

/** 40 is drawn, 44 can be touched. */
const REACH = 2;

interface IconViewProps {
  icon: GlyphName | '';
  color?: string;
  iconStyle: StyleProp<TextStyle>;
}

/**
 * An empty icon name draws nothing, which lets a header button consist of its label alone.
 */
const IconView = ({ icon, color, iconStyle }: IconViewProps) => {
  const { colors } = useTheme();
  // The caller's colour comes first, then the configured header tint, then the theme's. With `||`
  // an empty string counts as no colour and falls through to the next.
  const tint = color || PlatformConstants.instance.style.header.headerTintColor || colors.primaryDark;
  return icon ? <Icon name={icon} style={[iconStyle, { color: tint }]} /> : null;
};

interface HeaderBackButtonProps {
  navigation?: { goBack: () => void };
  /** In place of going back. */
  onPress?: () => void;
  color?: string;
}

/**
 * A given `onPress` takes the place of `goBack`, so a caller who still wants to leave the screen
 * must navigate in it. It is called without the press event. With neither prop a press does
 * nothing.
 */
export const HeaderBackButton = ({ navigation, onPress, color }: HeaderBackButtonProps) => {
  const styles = useHeaderStyle();
  const { t } = useTranslation('components');
  return (
    <Touchable
      accessibilityLabel={t('Back')}
      accessibilityRole="button"
      hitSlop={REACH}
      onPress={() => (onPress ? onPress() : navigation?.goBack())}
      style={styles.button}
      testID={backId}
    >
      <IconView color={color} icon={Icons.icon_arrow_previous} iconStyle={styles.iconBack} />
    </Touchable>
  );
};

interface HeaderButtonProps extends Tracking {
  icon?: GlyphName | '';
  label?: string;
  color?: string;
  onPress?: () => void;
  /** Without one a screen reader passes over the button. */
  accessibilityLabel?: string;
  iconStyle?: StyleProp<TextStyle>;
  labelStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/**
 * Accessibility follows `accessibilityLabel` alone: a button with only a visible `label` is still
 * not accessible. The named props come after `rest`, so they win over anything in it. `iconStyle`
 * and `labelStyle` replace the header's styles completely, so they must bring every measure they
 * need.
 */
export const HeaderButton = (props: HeaderButtonProps) => {
  const styles = useHeaderStyle();
  const { icon = '', label, color, iconStyle, labelStyle, testID = buttonId, accessibilityLabel, ...rest } = props;
  return (
    <TrackedTouchable
      {...rest}
      accessibilityLabel={accessibilityLabel}
      accessible={!!accessibilityLabel}
      hitSlop={REACH}
      style={styles.button}
      testID={testID}
    >
      <IconView color={color} icon={icon} iconStyle={iconStyle ?? styles.icon} />
      {label ? (
        <Text maxFontSizeMultiplier={MOST_GROWTH} style={labelStyle ?? styles.buttonTextStyle}>
          {label}
        </Text>
      ) : null}
    </TrackedTouchable>
  );
};

/**
 * The style hook runs inside the expression, which keeps the rules of hooks because it is reached
 * on every render.
 */
export const HeaderButtonBar = ({ buttons }: { buttons: ReactNode }) => (
  <View style={useHeaderStyle().buttonBar}>{buttons}</View>
);
