/*
 * Edits the ad manager's settings directly, shows its configuration in an alert and places the ad
 * tester underneath. The switches keep no copy of their own: each draw reads its value from
 * AdManager.
 */
import { useReducer } from 'react';
import { showAlert } from '../../../platform/alert';
import { AdManager } from '../../analytics';
import { Row, Section, SwitchRow } from '../controls';
import { DebugButton } from '../DebugButton';
import { AdTester } from './AdTester';

/**
 * The const assertion keeps the second entries as literal member names, which lets
 * AdManager[member] be read and written with its type checked.
 */
const switches = [
  ['ADS Enabled', 'enabled'],
  ['Sticky Banner Disabled', 'stickyDisabled'],
  ['Debug UI', 'debug'],
  ['Test AdZone', 'loadTestAdsZone'],
  ['Show Advert Requests On Screen', 'showAdvertRequestsOnScreen'],
] as const;

const viewAdConfig = () => showAlert(JSON.stringify(AdManager.config, null, 2));

export const AdSettings = () => {
  // The count itself is never read; raising it only makes React draw again, as assigning to
  // AdManager changes no React state.
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);
  return (
    <Section heading="AdDebug">
      {switches.map(([label, member]) => (
        <SwitchRow
          key={member}
          label={label}
          onValueChange={(value) => {
            AdManager[member] = value;
            drawAgain();
          }}
          value={AdManager[member]}
        />
      ))}
      <Row label="AdConfig">
        <DebugButton analyticsName="DebugUI_AdConfig" onPress={viewAdConfig}>
          View Config
        </DebugButton>
      </Row>
      <AdTester />
    </Section>
  );
};
