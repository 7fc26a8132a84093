/*
 * Shows the Lotame addresses as they are built for the current advertising id, together with the
 * audience segments from the store. The builders run during drawing, so one that throws has to be
 * caught here or it would take the panel down.
 */
import { egressApiUrl, ingressApiUrl, selectAudienceSegments, sessionStartApiUrl } from '../../analytics';
import { selectAdvertisingId, useSelector } from '../../core';
import { useConfig } from '../../core/config';
import { Note, Readout, Section } from '../controls';

/** An address whose pattern the configuration lacks can't be built. */
const orEmpty = (build: () => string) => {
  try {
    return build();
  } catch {
    return '';
  }
};

export const LotameDebugging = () => {
  // The addresses follow it.
  useConfig();
  // Without an advertising id the builders get an empty string, so the rest of each address can
  // still be read.
  const id = useSelector(selectAdvertisingId) ?? '';
  const segments = useSelector(selectAudienceSegments);
  return (
    <Section heading="LOTAME">
      <Note>Please note, all Lotame integrations only work on prod/release apps</Note>
      <Readout label=" Lotame session start url" multiline value={orEmpty(() => sessionStartApiUrl(id))} />
      <Readout label="Lotame page view url" multiline value={orEmpty(() => egressApiUrl(id, '{lotame_breadcrumb}'))} />
      <Readout label="Lotame ingress url" multiline value={orEmpty(() => ingressApiUrl(id))} />
      <Readout label="Lotame Audiences" multiline value={JSON.stringify(segments)} />
    </Section>
  );
};
