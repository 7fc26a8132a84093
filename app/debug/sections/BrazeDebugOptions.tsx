/*
 * Shows the engagement user id and a button that opens the content cards. The id comes by way of
 * the store: mounting dispatches the request, and the readout draws what the selector finds, blank
 * while there is none.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from '../../core';
import { EngagementActions, EngagementSelectors } from '../../framework';
import { Space } from '../../ui/ui';
import { Readout, Section } from '../controls';
import { DebugButton } from '../DebugButton';

const EngagementId = () => {
  const dispatch = useDispatch();
  // Runs on mount, and again only if dispatch itself changes, so drawing the id doesn't ask for it
  // anew.
  useEffect(() => {
    dispatch(EngagementActions.getUserId());
  }, [dispatch]);
  return <Readout label="BrazeId" value={useSelector(EngagementSelectors.userId)} />;
};

const BrazeContentCardInboxButton = () => {
  const dispatch = useDispatch();
  return (
    <DebugButton analyticsName="Braze content cards" onPress={() => dispatch(EngagementActions.launchContentCards())}>
      Open content cards
    </DebugButton>
  );
};

export const BrazeDebugOptions = () => (
  <Section heading="Braze">
    <EngagementId />
    <Space height={8} />
    <BrazeContentCardInboxButton />
  </Section>
);
