/*
 * Shows what stands in place of content after a failure: data that didn't load, a component that
 * throws while it is drawn, and an error with a text of its own. The last two get a fixed height
 * of 320 to fill.
 */
import { View } from 'react-native';
import { KvDataFailedComponent } from '../../../app/ui/controls/KvDataFailedComponent';
import { ErrorBoundary } from '../../../app/ui/errors/ErrorBoundary';
import { ErrorView } from '../../../app/ui/errors/ErrorView';
import { Section } from './Section';

/**
 * Throws on every render, so drawing it again after a retry fails again. It must stay inside the
 * ErrorBoundary, because an uncaught render error makes React unmount the whole tree.
 */
const Broken = () => {
  throw new Error('This part always fails');
};

export const Failures = () => (
  <>
    <Section name="Data that couldn't be loaded" onGrey>
      <KvDataFailedComponent errorText="Experts are not available" onPress={() => {}} />
    </Section>
    <Section name="A part that fails while it is drawn">
      <View style={{ height: 320 }}>
        <ErrorBoundary name="Catalogue">
          <Broken />
        </ErrorBoundary>
      </View>
    </Section>
    <Section name="An error of another text">
      <View style={{ height: 320 }}>
        <ErrorView text="This page could not be opened" />
      </View>
    </Section>
  </>
);
