/*
 * Draws a bordered box with a heading, a text and a button, all filled from one `info` object. The
 * caller decides both what is said and what happens: a press runs its `buttonPress`, and the
 * analytics name and parameters go to the button unchanged. Nothing is kept or fetched here.
 */
import { Text, View } from 'react-native';
import type { AnalyticsParameters } from '../../analytics';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Button } from '../../ui/ui';

const { Colors, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('ArticleComponents.Footer', {
  container: {
    borderWidth: 1,
    borderRadius: 2,
    borderColor: Colors.articleFooterBorder,
    backgroundColor: Colors.articleFooterBackground,
    paddingTop: 18,
    paddingBottom: 20,
    paddingHorizontal: 16,
    marginBottom: 16,
  },
  heading: {
    ...FontStyles.bold,
    fontSize: 18,
    lineHeight: 24,
    letterSpacing: -0.2,
    textAlign: 'center',
    color: Colors.textDark,
    marginBottom: 12,
  },
  text: { ...FontStyles.regular, fontSize: 18, lineHeight: 24, textAlign: 'center', color: Colors.textDark },
  button: { backgroundColor: Colors.accent },
  buttonContainer: { marginTop: 20 },
  buttonText: { color: Colors.onAccent },
});

/**
 * The three texts must all be filled for the box to appear; the other fields are not checked.
 */
export interface FooterInfo {
  headerText: string;
  bodyText: string;
  buttonText: string;
  buttonPress: () => void;
  buttonAnalyticsName: string;
  buttonAnalyticsParams: AnalyticsParameters;
}

/** What the house offers a reader at the end of an article. */
export const ArticleFooter = ({ info }: { info: FooterInfo }) => {
  const styles = useStyle(STYLE);
  const { headerText, bodyText, buttonText } = info;
  // It is all or nothing, so that no box stands there with a gap: a heading and a button text with
  // an empty body draw nothing. The style hook stays above this return because hooks must run on
  // every render.
  if (!headerText || !bodyText || !buttonText) return null;
  return (
    <View style={styles.container}>
      <Text accessibilityRole="header" style={styles.heading}>
        {headerText}
      </Text>
      <Text accessibilityRole="text" style={styles.text}>
        {bodyText}
      </Text>
      <Button
        analyticsName={info.buttonAnalyticsName}
        analyticsParams={info.buttonAnalyticsParams}
        containerStyle={styles.buttonContainer}
        onPress={info.buttonPress}
        style={styles.button}
        textStyle={styles.buttonText}
      >
        {buttonText}
      </Button>
    </View>
  );
};
