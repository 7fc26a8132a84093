import { type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { TabBarHeightContext } from '../../navigation';

/** The frame of a main tab's screen: its content ends above the floating tab bar. */
export const TabContainer = ({ children }: { children?: ReactNode }) => {
  const { tabBarHeight, roundedCornerRadius } = useContext(TabBarHeightContext);
  return (
    <View style={{ flex: 1, paddingBottom: tabBarHeight - roundedCornerRadius, marginBottom: roundedCornerRadius }}>
      {children}
    </View>
  );
};
