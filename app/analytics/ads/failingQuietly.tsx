import type { ComponentType } from 'react';
import { ErrorBoundary } from '../../ui/ui';

const nothing = () => null;

/** A banner that fails draws nothing and leaves its page standing. */
export const failingQuietly =
  <Props extends object>(Banner: ComponentType<Props>) =>
  (props: Props) => (
    <ErrorBoundary name="Banner" renderError={nothing}>
      <Banner {...props} />
    </ErrorBoundary>
  );
