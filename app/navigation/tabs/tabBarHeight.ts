import { createContext, useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** What the floating tab bar covers of a screen inside the tabs. Outside them: nothing. */
export const TabBarHeightContext = createContext({ tabBarHeight: 0, roundedCornerRadius: 0 });

/** Keeps the end of a list clear of the tab bar's round corners, or of the screen's edge where there is no bar. */
export const useGetTabListMarginBottomStyle = () => {
  const { roundedCornerRadius } = useContext(TabBarHeightContext);
  const { bottom } = useSafeAreaInsets();
  return { marginBottom: roundedCornerRadius || bottom };
};
