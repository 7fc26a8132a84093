/*
 * Shows the button, link and text field of the framework, one sample for each state. It holds no
 * state and passes no handlers: props such as disabled, isLoading and errorText alone decide what
 * is seen.
 */
import { OrvoButton, OrvoLink, OrvoTextField } from '../../../app/ui/orvo/ui';
import { Sample, Section } from './Section';

/**
 * The busy button gets a second label, loadingLabel, besides its usual one.
 */
export const FrameworkControls = () => (
  <Section name="The framework’s controls">
    <Sample state="Ready">
      <OrvoButton label="Continue" />
    </Sample>
    <Sample state="Not ready">
      <OrvoButton disabled label="Continue" />
    </Sample>
    <Sample state="Busy">
      <OrvoButton isLoading label="Continue" loadingLabel="One moment" />
    </Sample>
    <Sample state="Link">
      <OrvoLink label="Forgot password?" />
    </Sample>
    <Sample state="Empty">
      <OrvoTextField label="Town" placeholder="Where you live" />
    </Sample>
    <Sample state="Failed">
      <OrvoTextField defaultValue="Kleinrivie" errorText="We don’t know this town" label="Town" />
    </Sample>
  </Section>
);
