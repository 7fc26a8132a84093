import { View } from 'react-native';
import { Flag } from '../../streams/ui';
import { useTheme } from '../../ui';

const tones = {
  paid: ['paymentPaidLight', 'paymentPaidDark'],
  due: ['paymentDueLight', 'paymentDueDark'],
  paused: ['suspendedLight', 'suspendedDark'],
} as const;

/** How a subscription or an invoice stands. */
export const StateFlag = ({ word, tone }: { word: string; tone: keyof typeof tones }) => {
  const { colors } = useTheme();
  const [background, outline] = tones[tone];
  return (
    <View>
      <Flag
        background={colors[background]}
        color={colors.textDark}
        outline={colors[outline]}
        word={word.toUpperCase()}
      />
    </View>
  );
};
