import { View } from 'react-native';
import { useTheme } from '../theme/context';
import { Spinner } from './Spinner';

/** A centred indicator, as high as its parent. */
export const Loading = () => (
  <View style={{ height: '100%', justifyContent: 'center' }}>
    <Spinner color={useTheme().colors.accent} />
  </View>
);
