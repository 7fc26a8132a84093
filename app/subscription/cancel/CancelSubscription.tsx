/*
 * Runs the two steps of cancelling a subscription: a survey of reasons, then a confirmation. The
 * reasons are requested when the dialog opens and read back from the store, while the ticks and
 * the reader's own words live here, so they outlast the switch from one view to the other.
 * Confirming logs the answers and dispatches the cancellation.
 */
import { useEffect, useState } from 'react';
import { Analytics, AnalyticsData, AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { cancelReasons, cancelSubscription } from '../flow/actions';
import { getCancelReasons } from '../flow/selectors';
import { getPaywallId } from '../products/selectors';
import { CancelConfirm, CancelReasons } from './views';

/** The code of the reason that stands for the reader's own words. */
const OTHER_REASON = '6';

/** Asks why, and then whether. Nothing is sent before the second answer. */
export const CancelSubscription = () => {
  const dispatch = useDispatch();
  const paywallId = useSelector(getPaywallId);
  const reasons = useSelector(getCancelReasons);
  const [view, setView] = useState<'cancelReasons' | 'cancelConfirm'>('cancelReasons');
  // By label, in the order in which each was first touched.
  const [chosen, setChosen] = useState<ReadonlyMap<string, boolean>>(new Map());
  const [ownWords, setOwnWords] = useState('');
  // Any outcome closes the dialog.
  const [isCancelling, setIsCancelling] = useState(false);

  useEffect(() => {
    dispatch(cancelReasons(paywallId));
  }, [dispatch, paywallId]);

  const toggle = (label: string) => {
    // An unticked label stays in the map as false, so the size is zero only before the first touch
    // and the event is logged once.
    if (chosen.size === 0) Analytics.logEvent(new AnalyticsData(AnalyticsEvents.CANCEL_REASONS_INTERACTED));
    // Setting a known label again keeps its place. A Map also takes labels such as '2' or
    // '__proto__', which a plain object would reorder or lose.
    setChosen((before) => new Map(before).set(label, !before.get(label)));
  };

  const confirm = () => {
    setIsCancelling(true);
    // Touching '2', '2', 'Other', '2' gives '2' and then 'Other', both ticked.
    const ticked = [...chosen].flatMap(([label, isTicked]) => reasons.filter(({ Key }) => isTicked && Key === label));
    // The event gets labels, the service gets pairs; in both, the reader's words replace code '6'.
    const answers = ticked.map(({ Key, Value }) => (Value === OTHER_REASON ? ownWords : Key));
    Analytics.logEvent(
      new AnalyticsData(AnalyticsEvents.CANCEL_SURVEY_ANSWERS, { [AnalyticsParams.REASON]: JSON.stringify(answers) }),
    );
    dispatch(
      cancelSubscription(ticked.map(({ Key, Value }) => ({ Key, Value: Value === OTHER_REASON ? ownWords : Value }))),
    );
  };

  return view === 'cancelConfirm' ? (
    <CancelConfirm isCancelling={isCancelling} onCancel={confirm} />
  ) : (
    <CancelReasons
      chosen={chosen}
      onCancel={() => setView('cancelConfirm')}
      onOwnWords={setOwnWords}
      onToggle={toggle}
      reasons={reasons}
    />
  );
};
