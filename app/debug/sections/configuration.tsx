// Loads the configuration and changes some values. The next load resets the feature gates and the comment count.
import { outOfDateAppDetected, showShortSnackbar, useDispatch, useSelector } from '../../core';
import { ConfigActions, ConfigSelectors, FeatureGateActions, FeatureGateSelectors } from '../../core/config';
import { ThemeManager, useStyle } from '../../ui';
import { Space } from '../../ui/ui';
import { Field, Row, Section, SwitchRow } from '../controls';
import { DebugButton } from '../DebugButton';

const FETCH_STYLE = ThemeManager.defineComponent('debug.fetchConfig', { container: { marginVertical: 24 } });

/**
 * Takes the margin style through useStyle in the JSX itself, which still runs on each render as
 * the rules of hooks demand.
 */
export const FetchConfig = () => {
  const dispatch = useDispatch();
  // The dispatch is not awaited, so the message appears at once, before it is known whether the
  // fetch worked.
  const fetchNow = () => {
    dispatch(ConfigActions.performImmediateFetchAndActivate());
    showShortSnackbar('Some changes may require an app restart');
  };
  return (
    <DebugButton analyticsName="fetchConfig" onPress={fetchNow} style={useStyle(FETCH_STYLE).container}>
      Fetch Config
    </DebugButton>
  );
};

/**
 * The store holds the count and the field shows it as text. Non-digits are stripped before the
 * dispatch: "4x" gives "4" and sets 4, while an emptied field sets 0, because Number('') is 0.
 * With nothing but digits left the result can't be NaN or negative, and maxLength keeps typed
 * values between 0 and 99.
 */
export const CommentsConfig = () => {
  const dispatch = useDispatch();
  const count = useSelector(ConfigSelectors.getTopCommentCount);
  return (
    <Section heading="Comments">
      <Field
        inputMode="numeric"
        label="Top comment count:"
        maxLength={2}
        onChangeText={(text) => dispatch(ConfigActions.setTopCommentCount(Number(text.replace(/\D/g, ''))))}
        value={String(count)}
      />
    </Section>
  );
};

/**
 * Draws one switch per entry of the stored gates; null or undefined gates give a heading without
 * rows. A flip sends the gate's name with the new value, and the value shown is read back from the
 * store.
 */
export const FeatureGate = () => {
  const dispatch = useDispatch();
  const gates = useSelector(FeatureGateSelectors.getFeatureGates);
  return (
    <Section heading="Feature Gates">
      {Object.entries(gates ?? {}).map(([key, isOn]) => (
        <SwitchRow
          key={key}
          label={key}
          onValueChange={(value) => dispatch(FeatureGateActions.setFeatureGateKey({ key, value }))}
          value={Boolean(isOn)}
        />
      ))}
    </Section>
  );
};

/** Only a restart leads back from that screen. */
export const ForceUpdate = () => {
  const dispatch = useDispatch();
  return (
    <>
      <Space height={24} />
      <Row label="Force Update Screen">
        <DebugButton analyticsName="DebugUI_forceUpdate" onPress={() => dispatch(outOfDateAppDetected())}>
          View
        </DebugButton>
      </Row>
    </>
  );
};
