/*
 * Draws the topics as a scrolling list of headings and switches. It keeps no state of its own: a
 * switch shows the value from the props, and a press goes out through the two callbacks. The
 * change becomes visible when the parent passes new choices. The styles of the parts come from one
 * themed definition.
 */
import { FlatList, Text, View } from 'react-native';
import { useTranslation } from '../../../i18n';
import { createIdFromPrefix, rowColumn, subscriptionTestIds, Themed, ThemeManager, useStyle } from '../../../ui';
import { Switch } from '../../../ui/ui';
import type { PushTopic } from '../../pushSettings';
import type { PushPreferences } from '../actions';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * Shared by rows and headings, so that both end in the same border.
 */
const line = { borderBottomWidth: 1, borderBottomColor: Colors.borderBottomColor };
const words = { ...FontStyles.regular, fontSize: FontSizes.regular };

const STYLE = ThemeManager.defineComponent('AlertsPage', {
  list: { backgroundColor: Colors.backgroundDefault },
  container: { ...rowColumn, paddingTop: 8, paddingBottom: 32 },
  row: { ...line, backgroundColor: Colors.primaryLight },
  section: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 6,
  },
  text: { ...words, flex: 1, color: Colors.textDark },
  header: { ...line, padding: 16, paddingBottom: 8, backgroundColor: Colors.backgroundDefault },
  title: { ...words, color: Colors.textDarkDisabled },
});

/**
 * The callbacks that pass unchanged from the list to its rows.
 */
interface Toggling {
  trackToggle: (id: string, subscribed: boolean) => void;
  togglePushSubscription: (id: string) => void;
}

/**
 * The title is typed unknown, so it is turned into a string first. Null and undefined give an
 * empty heading rather than the word "NULL" or "UNDEFINED".
 */
const PushHeader = ({ header }: { header: unknown }) => {
  const styles = useStyle(STYLE);
  return (
    <View style={styles.header}>
      <Text accessibilityRole="header" style={styles.title}>
        {String(header ?? '').toUpperCase()}
      </Text>
    </View>
  );
};

const PushToggle = (props: Toggling & { config: PushTopic; subscribed: boolean }) => {
  const { config, subscribed, trackToggle, togglePushSubscription } = props;
  const styles = useStyle(STYLE);
  const { t } = useTranslation('subscription');
  // The new value that the switch reports isn't used. `subscribed` is still the value before the
  // press, which is what trackToggle expects, and the receiver of the toggle works out the new
  // one.
  const toggle = () => {
    trackToggle(config.id, subscribed);
    togglePushSubscription(config.id);
  };
  return (
    <View style={[styles.row, styles.section]}>
      <Text style={styles.text} testID={createIdFromPrefix(subscriptionTestIds.ALERT_TITLE, config.id)}>
        {config.name}
      </Text>
      <Switch
        accessibilityLabel={`${t('toggle')} ${config.name}`}
        onValueChange={toggle}
        testID={createIdFromPrefix(subscriptionTestIds.ALERT_SWITCH, config.id)}
        value={subscribed}
      />
    </View>
  );
};

interface PushSubscriptionListProps extends Toggling {
  /**
   * When missing, the topics show as off.
   */
  pushSubscriptions?: PushPreferences;
  /**
   * Holds headings as well as topics, told apart by the type 'header'. Their order is the order on
   * screen.
   */
  pushSubscriptionsConfig: PushTopic[];
}

export const PushSubscriptionList = (props: PushSubscriptionListProps) => {
  // What remains in `toggling` is the pair of callbacks for the rows.
  const { pushSubscriptions, pushSubscriptionsConfig, ...toggling } = props;
  const styles = useStyle(STYLE);
  // The choices aren't part of `data`, so FlatList is told of them through `extraData`. Without
  // it, rows could keep showing the old value after a toggle. Entries without an id fall back to
  // their index as key.
  return (
    <FlatList
      contentContainerStyle={styles.container}
      data={pushSubscriptionsConfig}
      extraData={pushSubscriptions}
      keyExtractor={({ id }, index) => id ?? String(index)}
      renderItem={({ item }) =>
        item.type === 'header' ? (
          <PushHeader header={item.title} />
        ) : (
          <PushToggle config={item} subscribed={pushSubscriptions?.[item.id] ?? false} {...toggling} />
        )
      }
      style={styles.list}
    />
  );
};
