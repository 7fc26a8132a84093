import { View } from 'react-native';

/** An empty box of this size. */
export const Space = ({ width, height }: { width?: number; height?: number }) => <View style={{ width, height }} />;
