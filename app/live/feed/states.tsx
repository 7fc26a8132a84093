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

export const InformationView = ({ text }: { text: string }) => {
  const styles = useStyle(INFORMATION_STYLE);
  return (
    <View style={styles.container}>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
};

export const LoadingView = () => {
  const styles = useStyle(LOADING_STYLE);
  return (
    <View style={styles.container}>
      <Spinner color={styles.loadingColor.color} />
    </View>
  );
};

export const FooterView = ({ isFetchingMore }: { isFetchingMore: boolean }) => {
  const styles = useStyle(FOOTER_STYLE);
  return isFetchingMore ? (
    <View style={styles.container}>
      <LoadingView />
    </View>
  ) : null;
};
