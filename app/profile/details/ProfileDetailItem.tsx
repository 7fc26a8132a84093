/*
 * Draws one row of the profile details: an optional pending mark, a label, its value on a single
 * line and an arrow, all inside a tracked touchable.
 */
import { Text, View } from 'react-native';
import { createIdFromPrefix, profileTestIds, useTheme } from '../../ui';
import { Icon, TrackedTouchable } from '../../ui/ui';
import { PendingIndicator } from '../PendingIndicator';
import { useDetailsStyle } from './style';

interface ProfileDetailItemProps {
  label: string;
  data?: string;
  onPress: () => void;
  analyticsName: string;
  /** Dimmed, but it takes a press. */
  blocked?: boolean;
  /** Takes no press, and has no arrow. */
  disabled?: boolean;
  isPendingVerification?: boolean;
}

/**
 * What is not named here, namely onPress, analyticsName and disabled, is gathered in press and
 * handed to the touchable. A blocked row differs only in its opacity, so the caller's onPress must
 * handle that case itself.
 */
export const ProfileDetailItem = ({
  label,
  data,
  blocked,
  isPendingVerification,
  ...press
}: ProfileDetailItemProps) => {
  const styles = useDetailsStyle();
  const { colors } = useTheme();
  // Builds each test id from a prefix and the row's label, which tells the parts of one row from
  // those of another.
  const id = (name: string) => createIdFromPrefix(name, label);
  return (
    <TrackedTouchable {...press} testID={id(profileTestIds.PROFILE_DETAIL_ITEM_BUTTON_)}>
      <View style={[styles.row, blocked && styles.blocked]}>
        {isPendingVerification ? <PendingIndicator style={styles.pending} /> : null}
        <Text style={styles.label} testID={id(profileTestIds.PROFILE_DETAIL_LABEL_)}>
          {label}
        </Text>
        <Text numberOfLines={1} style={styles.data} testID={id(profileTestIds.PROFILE_DETAIL_DATA_)}>
          {data}
        </Text>
        {press.disabled ? null : (
          <Icon
            color={colors.textDark}
            name="icon_arrow_next"
            size={15}
            testID={id(profileTestIds.PROFILE_DETAIL_ICON_)}
          />
        )}
      </View>
    </TrackedTouchable>
  );
};
