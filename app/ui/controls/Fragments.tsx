import { Text, type TextProps } from 'react-native';
import { fontStyles } from '../theme/fonts';

/** One paragraph of the configuration's, whose every second piece is bold. */
export const Fragments = ({ pieces = [], ...rest }: TextProps & { pieces?: string[] }) => (
  <Text {...rest}>
    {pieces.map((piece, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of one paragraph.
      <Text key={index} style={index % 2 ? fontStyles.bold : undefined}>
        {piece}
      </Text>
    ))}
  </Text>
);
