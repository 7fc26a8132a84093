import { memo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import type { ArticleSummary } from '../../framework';
import { useTheme } from '../../ui';
import { Spinner } from '../../ui/ui';
import { Heading, TimeStamp } from '../components';
import { RenderByline } from '../components/RenderByline';
import { PaddingContainer } from './PaddingContainer';
import { useNewsArticleStyle } from './style';

interface ArticlePlaceholderProps {
  articleSummary: ArticleSummary;
  /** The reader looks at this page. The many others draw no spinner: it would slow down the page that is read. */
  active: boolean;
}

/** What is known of an article from its card, while the rest is on its way. */
export const ArticlePlaceholder = memo(({ articleSummary, active }: ArticlePlaceholderProps) => {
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
      <Spinner animating={active} color={colors.accent} hidesWhenStopped={false} style={styles.loading} />
    </View>
  );
});
