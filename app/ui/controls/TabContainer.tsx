import { type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { TabBarHeightContext } from '../../navigation';
import { useTheme } from '../theme/context';

/** The frame of a main tab's screen: its content ends above the floating tab bar. */
export const TabContainer = ({ children }: { children?: ReactNode }) => {
  const { tabBarHeight, roundedCornerRadius } = useContext(TabBarHeightContext);
  // Its own ground is seen behind the bar's round corners.
  const backgroundColor = useTheme().colors.backgroundDefault;
  const paddingBottom = tabBarHeight - roundedCornerRadius;
  return <View style={{ flex: 1, backgroundColor, paddingBottom, marginBottom: roundedCornerRadius }}>{children}</View>;
};
