/*
 * Draws a box with or without a tick from `checked` alone. It holds no state and handles no press,
 * so the row around it must keep the choice and pass it down.
 */
import { View } from 'react-native';
import { createIdFromPrefix, Icons, subscriptionFlowTestIds, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Icon } from '../../ui/ui';

/**
 * The border lies within the 32 points and leaves 30 inside, enough for the tick of 28.
 */
const STYLE = ThemeManager.defineComponent('SubscriptionCheckbox', {
  box: {
    width: 32,
    height: 32,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Themed.Colors.disabled,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

/** The tick box of a row. The row takes the press. */
export const SubscriptionCheckbox = ({ checked }: { checked?: unknown }) => {
  const { colors } = useTheme();
  return (
    <View
      style={useStyle(STYLE).box}
      testID={createIdFromPrefix(subscriptionFlowTestIds.INVOICED_CHECKED_, String(Boolean(checked)))}
    >
      {checked ? <Icon color={colors.link} name={Icons.check} size={28} /> : null}
    </View>
  );
};
