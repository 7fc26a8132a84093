/*
 * Draws the two views of the cancel dialog, the survey and the confirmation. Both end in the same
 * pair of buttons, one that goes on with cancelling and one that keeps the subscription. The
 * survey holds no state: ticks and typed words are handed to the parent, which also decides which
 * view shows. The confirmation keeps one flag of its own, which holds back its cancelling button
 * for a moment after it appears.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents, AnalyticsParams, AnalyticsScreens, FirebaseScreenNames } from '../../analytics';
import { ScreenView } from '../../analytics/ui';
import { hideAuth } from '../../auth';
import { SubscriptionCheckbox } from '../../auth/ui';
import { useDispatch } from '../../core';
import type { CancellationReason } from '../../framework';
import { useTranslation } from '../../i18n';
import {
  createIdFromPrefix,
  Icons,
  subscriptionFlowTestIds as ids,
  type SheetEntry,
  Themed,
  ThemeManager,
  useStyle,
  useTheme,
} from '../../ui';
import { Button, Icon, TextField, Touchable } from '../../ui/ui';
import { column, mediumText } from '../components/style';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * Shared by the paragraphs, the labels of the reasons and the input, so a change here alters all
 * three.
 */
const text: SheetEntry = { ...mediumText, fontSize: FontSizes.h5, lineHeight: 22 };

const STYLE = ThemeManager.defineComponent('CancelSubscription', {
  container: { ...column, paddingBottom: 24, gap: 12 },
  heading: { ...FontStyles.bold, fontSize: FontSizes.large, color: Colors.textDark },
  text,
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  rowText: { ...text, flex: 1 },
  ownWords: {
    ...text,
    height: 112,
    padding: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.primaryDark,
    textAlignVertical: 'top',
  },
  cancel: { marginTop: 12, marginHorizontal: 0 },
  keep: { marginHorizontal: 0 },
});

/**
 * Keeping the subscription needs no request: it just closes the dialog, and ticks and words go
 * with it.
 */
const KeepSubButton = ({ disabled }: { disabled?: boolean }) => {
  const dispatch = useDispatch();
  return (
    <Button
      analyticsName={AnalyticsEvents.CHANGED_MY_MIND_LINK}
      containerStyle={useStyle(STYLE).keep}
      disabled={disabled}
      onPress={() => dispatch(hideAuth())}
    >
      {useTranslation('subscriptionFlow').t('Keep my subscription')}
    </Button>
  );
};

interface ChoiceProps {
  /**
   * May be absent, and then a press has nothing to call. The confirmation relies on this in its
   * first moments.
   */
  onCancel?: () => void;
  /** The subscription is being cancelled: it can't be kept any more. */
  isCancelling?: boolean;
  /**
   * Goes to the cancelling button alone, so that tests can tell the survey's button from the
   * confirmation's.
   */
  testID: string;
}

/**
 * While the cancellation runs, the first button shows that it is loading and the second is
 * disabled. The survey never passes `isCancelling`, so there both stay usable.
 */
const Choice = ({ onCancel, isCancelling, testID }: ChoiceProps) => (
  <>
    <Button
      analyticsName={AnalyticsEvents.CANCEL_SUBSCRIPTION_INITIAL_LINK}
      backgroundColor={useTheme().colors.accent}
      containerStyle={useStyle(STYLE).cancel}
      loading={isCancelling}
      onPress={onCancel}
      testID={createIdFromPrefix(testID)}
    >
      {useTranslation('subscriptionFlow').t('Cancel my subscription')}
    </Button>
    <KeepSubButton disabled={isCancelling} />
  </>
);

interface CancelReasonsProps {
  /**
   * Drawn in the order given. The label serves as the row's React key, its test id and its entry
   * in `chosen`, so labels must differ from each other.
   */
  reasons: CancellationReason[];
  /**
   * A label that was never touched is missing here and counts as unticked, just like one set to
   * false.
   */
  chosen: ReadonlyMap<string, boolean>;
  /**
   * Reports the touched label, not the new state; the parent works out whether that ticks or
   * unticks it.
   */
  onToggle: (label: string) => void;
  /**
   * Gets the whole text at each change. The field is open whether or not a reason is ticked, so
   * the parent decides if the words count.
   */
  onOwnWords: (text: string) => void;
  onCancel: () => void;
}

/**
 * `onCancel` here only leads on to the confirmation; nothing is cancelled from this view.
 */
export const CancelReasons = ({ reasons, chosen, onToggle, onOwnWords, onCancel }: CancelReasonsProps) => {
  const { t } = useTranslation('subscriptionFlow');
  const styles = useStyle(STYLE);
  return (
    <View style={styles.container}>
      <ScreenView
        analyticsName={AnalyticsScreens.CANCEL_REASONS}
        analyticsParams={{ [AnalyticsParams.SCREEN_NAME]: FirebaseScreenNames.SUBSCRIBE_CANCEL_REASONS }}
      />
      <Text
        accessibilityRole="header"
        style={styles.heading}
        testID={createIdFromPrefix(ids.CANCEL_SUB_REASONS_HEADER)}
      >
        {t('Before you go, could you help us?')}
      </Text>
      <Text style={styles.text} testID={createIdFromPrefix(ids.CANCEL_SUB_REASONS_INFO)}>
        {t('Before you go, maybe you can help us understand why you’re leaving. Please select options below:')}
      </Text>
      <View>
        {reasons.map(({ Key: label }) => (
          <Touchable
            accessibilityRole="checkbox"
            accessibilityState={{ checked: chosen.get(label) ?? false }}
            key={label}
            onPress={() => onToggle(label)}
            style={styles.row}
            testID={createIdFromPrefix(ids.REASON_, label)}
          >
            <SubscriptionCheckbox checked={chosen.get(label)} />
            <Text style={styles.rowText}>{label}</Text>
          </Touchable>
        ))}
      </View>
      <TextField
        multiline
        numberOfLines={4}
        onChangeText={onOwnWords}
        placeholder={t('Would love to hear your feedback')}
        style={styles.ownWords}
        testID={createIdFromPrefix(ids.CANCEL_SUB_REASONS_TEXT_INPUT)}
      />
      <Choice onCancel={onCancel} testID={ids.CANCEL_SUB_REASONS_CANCEL_BUTTON} />
    </View>
  );
};

/** Its button stands where the survey's stood: the second half of a double tap must not confirm. */
const DOUBLE_TAP = 500;

/**
 * Must be mounted anew when the survey gives way to it, because the waiting time starts with the
 * mount.
 */
export const CancelConfirm = ({ onCancel, isCancelling }: Omit<ChoiceProps, 'testID'>) => {
  const { t } = useTranslation('subscriptionFlow');
  const styles = useStyle(STYLE);
  const [isNew, setIsNew] = useState(true);
  // The empty dependency list gives one timer per mount, so redraws, such as the one when
  // cancelling starts, don't begin the wait again.
  useEffect(() => {
    // A tap 300 ms after the view appears finds no handler and does nothing; one after 600 ms
    // confirms.
    const timer = setTimeout(() => setIsNew(false), DOUBLE_TAP);
    // The dialog can be closed within the half second, and the timer must not outlive it.
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.container}>
      <ScreenView
        analyticsName={AnalyticsScreens.CANCEL_CONFIRM}
        analyticsParams={{ [AnalyticsParams.SCREEN_NAME]: FirebaseScreenNames.SUBSCRIBE_CANCEL_CONFIRM }}
      />
      <Text accessibilityRole="header" style={styles.heading} testID={createIdFromPrefix(ids.CANCEL_SUB_HEADER)}>
        {t('Before you go, please note the following:')}
      </Text>
      <View style={styles.row}>
        <Icon color={useTheme().colors.link} name={Icons.check} size={28} />
        <Text style={styles.rowText} testID={createIdFromPrefix(ids.CANCEL_SUB_INFO)}>
          {t('Cancellation will be effective at the end of your current billing period.')}
        </Text>
      </View>
      <Choice isCancelling={isCancelling} onCancel={isNew ? undefined : onCancel} testID={ids.CANCEL_SUB_BUTTON} />
    </View>
  );
};
