import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { StyledText } from '../controls/StyledText';

interface ErrorLineProps {
  message?: string;
  containerStyle: StyleProp<ViewStyle>;
  style?: StyleProp<TextStyle>;
}

/** What is wrong with the control above it, read out when it appears. */
export const ErrorLine = ({ message, containerStyle, style }: ErrorLineProps) =>
  message ? (
    <View style={containerStyle}>
      <StyledText accessibilityLiveRegion="polite" accessibilityRole="alert" error style={style}>
        {message}
      </StyledText>
    </View>
  ) : null;
