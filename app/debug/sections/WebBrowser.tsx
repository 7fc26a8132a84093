import { PlatformConstants } from '../../core/config';
import { navigateTo, RouteActions } from '../../navigation';
import { Section } from '../controls';
import { DebugButton } from '../DebugButton';

/** Without a scheme, so that the browser's completing of an address is tried too. */
const testPage = () => PlatformConstants.instance.siteBaseUrl.replace(/^https?:\/\//, '');

export const WebBrowser = () => (
  <Section heading="Test WebBrowser">
    <DebugButton analyticsName="WebBrowser_Browse" onPress={() => navigateTo(RouteActions.WebBrowser(testPage()))}>
      Browse
    </DebugButton>
  </Section>
);
