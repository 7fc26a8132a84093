/*
 * Draws a card for each timer in the store, with its days, hours and minutes and a button to hide
 * it. The figures are worked out from the clock while a card is being drawn. The button only
 * dispatches the removal: the reducer then takes the card away, and an epic records the reader's
 * choice.
 */
import { Text, View } from 'react-native';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { Icons, type SheetEntry, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Icon, Touchable } from '../../ui/ui';
import { removeTimerCard } from './actions';
import { formattedTime, getTime } from './rules';
import { timersSelector } from './slices';
import type { TimerDefinition } from './types';

const { Colors, FontStyles } = Themed;
const raised: SheetEntry = { flexDirection: 'row', borderRadius: 4, boxShadow: '0 1px 2px #21212114' };

/**
 * The card has a fixed height of 48, which is why its texts don't follow the reader's font scale:
 * enlarged letters could outgrow it. The close button is 36 wide, and its hitSlop of 4 on either
 * side makes 44 to touch.
 */
const STYLE = ThemeManager.defineComponent('timerCard', {
  card: {
    ...raised,
    alignItems: 'center',
    height: 48,
    marginHorizontal: 8,
    marginVertical: 4,
    paddingLeft: 8,
    backgroundColor: Colors.primaryLight,
  },
  header: { ...FontStyles.bold, flex: 1, fontSize: 12, letterSpacing: 0.2, color: Colors.textDark },
  box: {
    ...raised,
    alignItems: 'baseline',
    marginLeft: 4,
    paddingHorizontal: 6,
    paddingVertical: 3,
    backgroundColor: Colors.backgroundDefault,
  },
  number: {
    ...FontStyles.bold,
    fontSize: 20,
    lineHeight: 26,
    fontVariant: ['tabular-nums'],
    color: Colors.accentSecondary,
  },
  unit: { ...FontStyles.bold, fontSize: 10, marginLeft: 3, color: Colors.accentSecondary },
  close: { width: 36, height: 44, alignItems: 'center', justifyContent: 'center' },
});

/**
 * Being accessible as a whole, the box is read out as one thing, the number together with its
 * unit.
 */
const Figure = ({ value, unit }: { value: number; unit: string }) => {
  const styles = useStyle(STYLE);
  return (
    <View accessible style={styles.box}>
      <Text allowFontScaling={false} style={styles.number}>
        {formattedTime(value)}
      </Text>
      <Text allowFontScaling={false} style={styles.unit}>
        {unit}
      </Text>
    </View>
  );
};

const TimerCard = ({ timerId, header, countFrom, countdownTo, onClose }: TimerDefinition & { onClose: () => void }) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('widgets');
  // The three still carry fractions, which Figure cuts off. With 2 days and 239.9 minutes to go
  // they are about 2.17, 3.998 and 59.9, and the card shows 02, 03 and 59.
  const { days, hours, minutes } = getTime(timerId, countFrom, countdownTo);
  return (
    <View style={styles.card}>
      <Text allowFontScaling={false} numberOfLines={1} style={styles.header}>
        {header.toUpperCase()}
      </Text>
      <Figure unit={t('DAYS')} value={days} />
      <Figure unit={t('HRS')} value={hours} />
      <Figure unit={t('MINS')} value={minutes} />
      <Touchable
        accessibilityLabel={t('Hide {{header}}', { header })}
        accessibilityRole="button"
        hitSlop={4}
        onPress={onClose}
        style={styles.close}
      >
        <Icon color={colors.textDark} name={Icons.icon_close} size={16} />
      </Touchable>
    </View>
  );
};

/**
 * A removal needs no more than the id, so cards that share an id are closed together.
 */
const TimerCardContainer = (timer: TimerDefinition) => {
  const dispatch = useDispatch();
  return <TimerCard {...timer} onClose={() => dispatch(removeTimerCard(timer.timerId))} />;
};

/** The cards don't tick: their figures are those of the moment at which they were drawn. */
export const TimerContainer = () =>
  useSelector((state) => timersSelector(state.timers)).map((timer) => (
    <TimerCardContainer {...timer} key={timer.timerId} />
  ));
