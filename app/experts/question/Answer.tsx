/*
 * Draws the answer to a question in a panel: the expert's portrait if there is an address for it,
 * the answer's HTML, then a separator and the disclaimer. A question that isn't answered yet draws
 * nothing.
 */
import { Text, View } from 'react-native';
import { NativeHtml, onEvent } from '../../article/html';
import { useStrings } from '../../core/config';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Portrait } from '../Portrait';

const { Colors, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('Experts.Answer', {
  panel: { padding: 16, borderRadius: 4, backgroundColor: Colors.backgroundDefaultSecondary },
  thumbnail: { marginBottom: 16 },
  text: { ...FontStyles.regular, fontSize: 18, lineHeight: 24, textAlign: 'left', color: Colors.textDark },
  link: { color: Colors.link, textDecorationLine: 'underline' },
});

const DISCLAIMER_STYLE = ThemeManager.defineComponent('Experts.Disclaimer', {
  separator: { height: 1, marginTop: 8, marginBottom: 16, backgroundColor: Colors.listDivider },
  text: { ...FontStyles.regularItalics, fontSize: 13, lineHeight: 18, color: Colors.separator },
});

const Disclaimer = () => {
  const styles = useStyle(DISCLAIMER_STYLE);
  // The setting is a list of strings, of which only the first is shown.
  const [disclaimer] = useStrings().expertsNotDiagnosisAnswer;
  return (
    <>
      <View style={styles.separator} />
      <Text style={styles.text}>{disclaimer}</Text>
    </>
  );
};

interface AnswerProps {
  answered: boolean;
  answer: string;
  thumbnailUrl: string;
}

export const Answer = ({ answered, answer, thumbnailUrl }: AnswerProps) => {
  const styles = useStyle(STYLE);
  // This return has to stay below `useStyle`, because hooks must run in the same order on each
  // render.
  if (!answered) return null;
  // The answer serves as its own key, so a changed text mounts a new HTML view instead of updating
  // the old one. The style sheet goes by tag: `div` takes the text style and `a` the link style.
  return (
    <View style={styles.panel}>
      {thumbnailUrl ? <Portrait size={48} style={styles.thumbnail} url={thumbnailUrl} /> : null}
      <NativeHtml eventHandler={onEvent} html={answer} key={answer} styleSheet={{ div: styles.text, a: styles.link }} />
      <Disclaimer />
    </View>
  );
};
