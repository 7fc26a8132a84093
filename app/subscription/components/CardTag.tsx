import { View } from 'react-native';
import { Flag } from '../../streams/ui';
import { useTheme } from '../../ui';

/** On the upper edge of a plan's card, at the right. */
export const CardTag = ({ text }: { text: string }) => {
  const { colors } = useTheme();
  return (
    <View style={{ position: 'absolute', top: -9, right: 15 }}>
      <Flag
        background={colors.selectedProductCardAccent}
        color={colors.selectedProductCardTagText}
        word={text.toUpperCase()}
      />
    </View>
  );
};
