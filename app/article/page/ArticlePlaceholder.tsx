import { ActivityIndicator, useWindowDimensions, View } from 'react-native';
import type { ArticleSummary } from '../../framework';
import { useTheme } from '../../ui';
import { Heading, TimeStamp } from '../components';
import { RenderByline } from '../components/RenderByline';
import { PaddingContainer } from './PaddingContainer';
import { useNewsArticleStyle } from './style';

/** What is known of an article from its card, while the rest is on its way. */
export const ArticlePlaceholder = ({ articleSummary }: { articleSummary: ArticleSummary }) => {
  const styles = useNewsArticleStyle();
  const { colors } = useTheme();
  const { height } = useWindowDimensions();
  return (
    <View style={{ minHeight: height - 50 }}>
      <PaddingContainer styles={styles.padding}>
        <Heading type="three">{articleSummary.title}</Heading>
        <TimeStamp date={articleSummary.displayDate} />
        <RenderByline article={articleSummary} isLoadingOverlayRequired styles={styles} />
      </PaddingContainer>
      <ActivityIndicator color={colors.accent} style={styles.loading} />
    </View>
  );
};
