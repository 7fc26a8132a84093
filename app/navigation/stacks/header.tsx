import type { HeaderOptions } from '@react-navigation/elements';
import { PlatformConstants } from '../../core/config';
import { HeaderBackButton } from '../../ui/ui';
import type { ScreenOptions, ScreenProps } from './screens';

const HEADER_HEIGHT = 56;

const DOUBLE_TAP = 300;
let lastStep = 0;

/** Where pages change at once, the second tap of a double one finds the back button of the page beneath. */
const stepBack = (goBack?: () => void) => {
  const now = Date.now();
  if (now - lastStep < DOUBLE_TAP) return;
  lastStep = now;
  goBack?.();
};

const headerLeft: HeaderOptions['headerLeft'] = ({ canGoBack, onPress }) =>
  canGoBack ? <HeaderBackButton onPress={() => stepBack(onPress)} /> : null;

const steady = new WeakMap<ScreenProps['navigation'], ScreenProps['navigation']>();

/**
 * Where pages slide away, the second tap comes while the page is closing, and must not close the next one. A page
 * always gets the same record, or its header would be drawn anew whenever another page opens.
 */
const withSteadyBack = ({ route, navigation }: ScreenProps): ScreenProps => {
  const known = steady.get(navigation) ?? {
    ...navigation,
    goBack: () => {
      if (navigation.isFocused()) stepBack(navigation.goBack);
    },
  };
  steady.set(navigation, known);
  return { route, navigation: known };
};

/**
 * The header of every page: the product's colours, a centred title and a way back where there is one, under the
 * wishes that the page has of its own. `statusBar` is the room that the system takes at the top.
 */
export const withHeader =
  (statusBar: number, own: (props: ScreenProps) => ScreenOptions) =>
  (props: ScreenProps): ScreenOptions => {
    const options: ScreenOptions = {
      headerLeft,
      ...PlatformConstants.instance.style.header,
      ...own(withSteadyBack(props)),
    };
    return {
      ...options,
      // Without one the route's name would be read out and shown. Many come with the route's parameters, and what is
      // no text would break the whole stack.
      title: typeof options.title === 'string' ? options.title : '',
      headerStyle: [{ height: HEADER_HEIGHT + statusBar }, options.headerStyle],
    };
  };
