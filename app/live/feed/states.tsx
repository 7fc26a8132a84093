import { Text, View } from 'react-native';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Spinner } from '../../ui/ui';
import { centred, faint } from '../style';

const INFORMATION_STYLE = ThemeManager.defineComponent('liveInformationView', {
  container: { ...centred, flexGrow: 1, height: 200, paddingHorizontal: 32 },
  text: { ...faint, fontSize: 17, lineHeight: 24, textAlign: 'center' },
});
const LOADING_STYLE = ThemeManager.defineComponent('liveLoadingView', {
  container: { ...centred, flex: 1 },
  loadingColor: { color: Themed.Colors.primaryDark },
});
const FOOTER_STYLE = ThemeManager.defineComponent('liveFooterView', { container: { ...centred, height: 50 } });

export const LoadingView = () => {
  const styles = useStyle(LOADING_STYLE);
  return (
    <View style={styles.container}>
      <Spinner color={styles.loadingColor.color} />
    </View>
  );
};

/** What is said where there are no posts. */
export const InformationView = ({ text }: { text: string }) => {
  const styles = useStyle(INFORMATION_STYLE);
  return (
    <View style={styles.container}>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
};

interface FooterViewProps {
  isFetchingMore: boolean;
  /** Said in the place of more posts. */
  notice?: string;
}

/**
 * What stands under the posts. A notice leaves its room to the spinner of the next try: a list that became shorter
 * would scroll by itself, and a scroll asks again.
 */
export const FooterView = ({ isFetchingMore, notice }: FooterViewProps) => {
  const information = useStyle(INFORMATION_STYLE);
  const footer = useStyle(FOOTER_STYLE);
  if (!isFetchingMore) return notice ? <InformationView text={notice} /> : null;
  return (
    <View style={notice ? information.container : footer.container}>
      <LoadingView />
    </View>
  );
};
