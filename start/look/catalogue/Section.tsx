import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { StyledText } from '../../../app/ui/controls/StyledText';
import { useTheme } from '../../../app/ui/theme/context';

/** One kind of control under its name, on the ground that its screens have. */
export const Section = ({ name, onGrey, children }: { name: string; onGrey?: boolean; children: ReactNode }) => {
  const { colors, fontStyles } = useTheme();
  return (
    <View style={{ padding: 16, backgroundColor: onGrey ? colors.backgroundDefault : colors.backgroundLight, gap: 12 }}>
      <Text style={[fontStyles.bold, { fontSize: 12, lineHeight: 16, color: colors.link }]}>{name}</Text>
      {children}
    </View>
  );
};

/** A control with a word on its state. */
export const Sample = ({ state, children }: { state: string; children: ReactNode }) => (
  <View style={{ gap: 4 }}>
    {children}
    <StyledText fontSize="small" style={{ color: '#696969' }}>
      {state}
    </StyledText>
  </View>
);
