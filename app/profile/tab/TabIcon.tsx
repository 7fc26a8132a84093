/*
 * Draws the profile icon for the tab bar in the colour and size it is given, with a mark over its
 * corner while a verification is pending.
 */
import { View } from 'react-native';
import { useSelector } from '../../core';
import { PlatformConstants } from '../../core/config';
import { ThemeManager, useStyle } from '../../ui';
import { Icon } from '../../ui/ui';
import { PendingIndicator } from '../PendingIndicator';
import { isVerificationPending } from '../selectors';

/**
 * Negative offsets push the mark slightly past the icon's edge; absolute placement keeps the icon
 * from shifting.
 */
const STYLE = ThemeManager.defineComponent('TabIcon', { pending: { position: 'absolute', top: -2, right: -4 } });

export const TabIcon = ({ color, size }: { color: string; size: number }) => {
  const styles = useStyle(STYLE);
  const isPending = useSelector(isVerificationPending);
  return (
    <View>
      <Icon color={color} name={PlatformConstants.instance.bottomTabNav.profile.icon} size={size} />
      {isPending ? <PendingIndicator style={styles.pending} /> : null}
    </View>
  );
};
