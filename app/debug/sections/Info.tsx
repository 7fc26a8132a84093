/*
 * Shows facts about the device and the build, read from the store and not editable.
 */
import { getDeviceInfo, useSelector } from '../../core';
import { OrvoConfigSelectors } from '../../framework';
import { Note, Readout, Section } from '../controls';

export const Info = () => {
  const { uniqueID, readableVersion, lowMemDevice } = useSelector(getDeviceInfo);
  // Stands in the heading itself, so a configuration without a version leaves the bare
  // "ConfigVersion:" and not the word "undefined".
  const version = useSelector(OrvoConfigSelectors.version);
  return (
    <>
      <Section heading="DeviceId">
        <Readout hidesLabel label="DeviceId" value={uniqueID} />
      </Section>
      <Section heading="App Version">
        <Note>{readableVersion}</Note>
      </Section>
      <Section heading={`ConfigVersion:${version ?? ''}`} />
      <Section heading="Low Memory Device">
        <Note>{lowMemDevice ? 'Yes' : 'No'}</Note>
      </Section>
    </>
  );
};
