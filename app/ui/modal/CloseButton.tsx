/*
 * Draws a dialog's close button, small or large, and leaves the press and its tracking to the
 * shared `Button`.
 */
import { View } from 'react-native';
import { Button } from '../controls/Button';
import { ButtonStyle } from '../controls/buttonStyle';
import type { Tracking } from '../controls/TrackedTouchable';
import { Icon } from '../icons/Icon';
import { Icons } from '../icons/names';
import { componentsTestIds, createIdFromPrefix } from '../testIds';
import { useTheme } from '../theme/context';
import { useModalStyle } from './modalStyle';

interface CloseButtonProps extends Tracking {
  isSmall: boolean;
  /**
   * Spoken by screen readers, as the button shows only an icon.
   */
  label: string;
  /** Of the large button; the small one keeps to the corner. */
  marginTop: number;
  onPress: () => void;
}

/**
 * `rest` carries `onPress` and the tracking values. It is spread first, so the label, icon, test
 * id and type set here win over it.
 */
export const CloseButton = ({ isSmall, label, marginTop, ...rest }: CloseButtonProps) => {
  const styles = useModalStyle();
  const { colors } = useTheme();
  return (
    <View style={isSmall ? styles.smallCloseButton : [styles.closeButton, { marginTop }]}>
      <Button
        {...rest}
        accessibilityLabel={label}
        icon={<Icon color={colors.primaryDark} name={Icons.icon_close} size={isSmall ? 24 : 32} />}
        testID={createIdFromPrefix(componentsTestIds.MODAL_CLOSE)}
        type={ButtonStyle.Flat}
      />
    </View>
  );
};
