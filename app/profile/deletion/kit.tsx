// What several dialogs of a deletion share.
import type { ReactNode } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useSelector } from '../../core';
import { ConfigSelectors } from '../../core/config';
import { useTranslation } from '../../i18n';
import { deepLink } from '../../navigation/links';
import { Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Button, Touchable, TrackedTouchable } from '../../ui/ui';

const { Colors, FontSizes, FontStyles } = Themed;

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

interface DPActionButtonGroupProps {
  onKeep: () => void;
  /** Also while the button looks inactive: its owner says what is missing. */
  onDelete: () => void;
  canDelete: boolean;
  deleteText?: string;
  deleteIcon?: ReactNode;
  /** Neither button takes a press. */
  loading?: boolean;
}

/** Keeping is the loud choice, deleting the quiet one. */
export const DPActionButtonGroup = ({
  onKeep,
  onDelete,
  canDelete,
  deleteText,
  deleteIcon,
  loading,
}: DPActionButtonGroupProps) => {
  const styles = useStyle(BUTTONS);
  const { colors } = useTheme();
  const { t } = useTranslation('profile');
  return (
    <View>
      <Button analyticsName={AnalyticsEvents.NAVIGATE_BACK} disabled={loading} onPress={onKeep}>
        {t('Keep my profile')}
      </Button>
      <Touchable accessibilityRole="button" disabled={loading} onPress={onDelete} style={styles.textButton}>
        {deleteIcon}
        <Text style={[styles.label, (loading || !canDelete) && styles.inactive]}>
          {deleteText ?? t('Delete my profile')}
        </Text>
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
  const styles = useStyle(NUMBER);
  const number = useSelector(ConfigSelectors.getCallCenterNumber);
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
