import { createContext, type ReactNode, useContext, useRef, useState } from 'react';
import { Platform, useWindowDimensions, View, type ViewProps } from 'react-native';
import { type Route, TabView, type TabViewProps } from 'react-native-tab-view';
import { useInert } from '../useInert';

const isBrowser = Platform.OS === 'web';
const fill = { flex: 1 };

/** Tells the pager around that the touch which has just begun isn't its own. */
const HoldOuter = createContext((_isHeld: boolean) => {});

/** A page that isn't shown is out of the keyboard's reach. */
export const PagerPage = ({ isShown, children }: { isShown: boolean; children: ReactNode }) => (
  <View ref={useInert(!isShown)} style={fill}>
    {children}
  </View>
);

/** Around something that scrolls sideways: a swipe that begins there leaves the pager still. */
export const OwnSwipes = (props: ViewProps) => {
  const holdOuter = useContext(HoldOuter);
  const claimTouch = () => {
    holdOuter(true);
    return false;
  };
  return <View {...props} onStartShouldSetResponderCapture={isBrowser ? claimTouch : undefined} />;
};

interface PagerProps<Page extends Route> extends Omit<TabViewProps<Page>, 'onSwipeStart' | 'onSwipeEnd'> {
  /** A swipe has come to rest on this page, which may be the one it began on. */
  onSwiped?: (index: number) => void;
}

/** Pages side by side. Of two pagers, one within the other, a swipe turns the inner one. */
export const Pager = <Page extends Route>({ onSwiped, onIndexChange, style, ...props }: PagerProps<Page>) => {
  const { width } = useWindowDimensions();
  const holdOuter = useContext(HoldOuter);
  const [isHeld, setIsHeld] = useState(false);
  const swipe = useRef<{ index: number }>(undefined);

  // Phones sort this out by themselves. In the browser the outer pager is asked first, and would take every swipe.
  const claimTouch = () => {
    setIsHeld(false);
    holdOuter(true);
    return false;
  };

  const endSwipe = (index = swipe.current?.index) => {
    if (swipe.current && index !== undefined) onSwiped?.(index);
    swipe.current = undefined;
  };

  return (
    <View onStartShouldSetResponderCapture={isBrowser ? claimTouch : undefined} style={[fill, style]}>
      <HoldOuter value={setIsHeld}>
        <TabView
          initialLayout={{ width }}
          swipeEnabled={!isHeld}
          {...props}
          onIndexChange={(index) => {
            if (swipe.current) swipe.current.index = index;
            onIndexChange(index);
          }}
          // The browser's pager says "end" when the finger lifts, before it knows the page.
          onSwipeEnd={isBrowser ? undefined : () => endSwipe()}
          onSwipeStart={() => {
            swipe.current = { index: props.navigationState.index };
          }}
          onTabSelect={isBrowser ? ({ index }) => endSwipe(index) : undefined}
        />
      </HoldOuter>
    </View>
  );
};
