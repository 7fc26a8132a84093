import { ActivityIndicator, View } from 'react-native';
import { useTheme } from '../theme/context';

/** A centred indicator, as high as its parent. */
export const Loading = () => (
  <View style={{ height: '100%', justifyContent: 'center' }}>
    <ActivityIndicator color={useTheme().colors.accent} />
  </View>
);
