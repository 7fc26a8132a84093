/*
 * Draws one newsletter as a row of words with a switch. The switch keeps no state of its own: it
 * reads the entry for its list id from the store and dispatches a change, whose outcome comes back
 * through the same selector. Without access to the section, a press asks for the auth dialog
 * instead.
 */
import { Text, View } from 'react-native';
import { AnalyticsFeatured } from '../../analytics';
import { DialogStates, PostAuthTarget, showAuth } from '../../auth';
import { selectIsConnected, useDispatch, useSelector } from '../../core';
import { ForSubscribers } from '../../streams/cards/ui';
import {
  createIdFromPrefix,
  newsletterTestIds,
  setOpacity,
  type ThemeDefinition,
  Themed,
  ThemeManager,
  useStyle,
  useTheme,
} from '../../ui';
import { Switch } from '../../ui/ui';
import { subscribeToNewsletter, unsubscribeFromNewsletter } from '../actions';
import { subscriptions } from '../selectors';
import { blurb, frequency, name } from '../style';
import type { NewsletterInfo } from '../types';

const STYLE = ThemeManager.defineComponent('newsletterItem', {
  row: { paddingBottom: 12 },
  separator: { borderBottomWidth: 1, borderBottomColor: Themed.Colors.listDivider },
  // The switch reaches further down than the words beside it.
  topLine: { flexDirection: 'row', alignItems: 'center', marginBottom: -10 },
  switch: { marginLeft: 'auto' },
  frequency: { ...frequency, marginRight: 8 },
  name: { ...name, marginRight: 56 },
  blurb: { ...blurb, marginTop: 2 },
  faded: { opacity: 0.6 },
});

interface RowProps {
  newsletter: NewsletterInfo;
  hasAccess: boolean;
  isSubscriberOnly: boolean;
}

/**
 * The cases are tested in order. A list that isn't subscriber-only gets the secondary accent, even
 * when hasAccess is false. A subscriber-only list gets the full accent with access, and without it
 * the accent at 0.6 when on and the dark text colour at 0.1 when off.
 */
const createTrackProps = (colors: ThemeDefinition['colors'], { hasAccess, isSubscriberOnly }: RowProps) => {
  if (!isSubscriberOnly) return { true: colors.accentSecondary, false: colors.disabled };
  if (hasAccess) return { true: colors.accent, false: colors.disabled };
  return { true: setOpacity(colors.accent, 0.6), false: setOpacity(colors.textDark, 0.1) };
};

/** Follows its own list alone, so that a change draws no other row again. */
const SwitchHandler = (props: RowProps) => {
  const { listId, name: newsletterTitle, group } = props.newsletter;
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const dispatch = useDispatch();
  // Undefined when the list has no entry, which counts as not subscribed; hence the optional
  // chaining below.
  const subscription = useSelector((state) => subscriptions(state)[listId]);
  const isConnected = useSelector(selectIsConnected);

  // Once the store marks the entry as changing, the switch is disabled, so a second press can't
  // overtake the first.
  const onSubscriptionChange = (isOn: boolean) => {
    const change = isOn ? subscribeToNewsletter : unsubscribeFromNewsletter;
    dispatch(change({ listId, newsletterTitle, group }));
  };
  // Leaves the subscription entry alone, so the value handed to the switch stays as it was.
  const offer = () =>
    dispatch(
      showAuth({
        mode: DialogStates.Subscribe,
        target: PostAuthTarget.NEWSLETTERS,
        feature: AnalyticsFeatured.NEWSLETTERS,
      }),
    );

  // The connection is tested whatever the access, so offline neither a change nor the offer can be
  // started.
  return (
    <Switch
      accessibilityLabel={newsletterTitle}
      disabled={!isConnected || subscription?.isChanging}
      onValueChange={props.hasAccess ? onSubscriptionChange : offer}
      style={styles.switch}
      testID={createIdFromPrefix(newsletterTestIds.NEWSLETTER_ITEM_SWITCH)}
      trackColor={createTrackProps(colors, props)}
      value={subscription?.isSubscribed}
    />
  );
};

/**
 * isLast is split off because it matters to the separator alone; the rest goes on to SwitchHandler
 * whole.
 */
export const NewsletterItem = ({ isLast, ...row }: RowProps & { isLast: boolean }) => {
  const styles = useStyle(STYLE);
  const { newsletter, hasAccess, isSubscriberOnly } = row;
  // False when there is access, which React Native skips in a style array. The switch isn't given
  // this style: createTrackProps dims it, and for subscriber-only lists alone.
  const faded = !hasAccess && styles.faded;
  return (
    <View style={[styles.row, !isLast && styles.separator]}>
      <View style={styles.topLine}>
        {isSubscriberOnly && <ForSubscribers hasAccess={hasAccess} />}
        <Text style={[styles.frequency, faded]}>{newsletter.frequency.toUpperCase()}</Text>
        <SwitchHandler {...row} />
      </View>
      <Text style={[styles.name, faded]} testID={createIdFromPrefix(newsletterTestIds.NEWSLETTER_SECTION_NAME)}>
        {newsletter.name}
      </Text>
      <Text numberOfLines={5} style={[styles.blurb, faded]}>
        {newsletter.blurb}
      </Text>
    </View>
  );
};
