/*
 * Shows a row with the call centre's number that opens the dialer when pressed. `useOpenDialer`
 * reads the number from the store and gives it back with the function that dials it, so the row
 * shows the number it dials.
 */
import { Text, View } from 'react-native';
import { useTranslation } from '../../../i18n';
import { Themed, ThemeManager, useStyle } from '../../../ui';
import { OrvoPressable } from '../../../ui/orvo/ui';
import { OrvoIcon } from '../../../ui/ui';
import { OrvoConfigSelectors } from '../../configSelectors';
import { useOrvoDispatch, useOrvoSelector } from '../../hooks';
import { NavigationActions } from '../../navigation/actions';
import { event } from './reports';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * `flexWrap` lets the number drop to a second line when it does not fit beside the translated
 * text.
 */
const STYLE = ThemeManager.defineComponent('CallCenterButton', {
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 8,
    justifyContent: 'center',
    alignItems: 'center',
    paddingVertical: 12,
    backgroundColor: Colors.commentsButton,
  },
  text: { ...FontStyles.regular, fontSize: FontSizes.h5, lineHeight: 20, color: Colors.textDark },
  number: FontStyles.bold,
});

/**
 * Holds a function that is called while rendering, so the pressable is given its result.
 */
const CallCenterButtonAnalytics = { onPress: event('CALL_CENTER_LINK') };

const CallCenterButtonHooks = {
  useOpenDialer: () => {
    const dispatch = useOrvoDispatch();
    const callCenterNumber = useOrvoSelector(OrvoConfigSelectors.callCenterNumber);
    // The `tel:` is added here, so the setting must hold the bare number. A missing one would give
    // `tel:undefined`; the component shows no row then, and another user of this hook would need
    // the same check.
    const openDialer = () => dispatch(NavigationActions.openDialer({ phoneNumber: `tel:${callCenterNumber}` }));
    return { openDialer, callCenterNumber };
  },
};

/** Dials customer support, whose number is not the subscriptions desk's setting. Without one there is no row. */
export const CallCenterButton = () => {
  const { t } = useTranslation('subscription');
  const styles = useStyle(STYLE);
  const { openDialer, callCenterNumber } = CallCenterButtonHooks.useOpenDialer();
  // This has to stay below the hooks, since React needs the same ones in the same order at each
  // render, also when the number arrives later.
  if (!callCenterNumber) return null;
  return (
    <OrvoPressable analyticsEvent={CallCenterButtonAnalytics.onPress()} onPress={openDialer}>
      <View style={styles.row}>
        <Text style={styles.text}>{t('Need help?')}</Text>
        <OrvoIcon color={styles.text.color} name="phone" size={16} />
        <Text style={[styles.text, styles.number]}>{callCenterNumber}</Text>
      </View>
    </OrvoPressable>
  );
};
