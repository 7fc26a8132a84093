import { Text, useWindowDimensions, View } from 'react-native';
import { useTranslation } from '../i18n';
import { createIdFromPrefix, Icons, searchTestIds, useEmptyStyle, useTheme } from '../ui';
import { Icon } from '../ui/ui';

/** In a lower window the usual room above would push the words under the tab bar. */
const LOW = 700;

interface SearchEmptyProps {
  hasSearchTerm: boolean;
  isLoading: boolean;
}

/** What a search shows in place of results. */
export const SearchEmpty = ({ hasSearchTerm, isLoading }: SearchEmptyProps) => {
  const styles = useEmptyStyle();
  const isLow = useWindowDimensions().height < LOW;
  const { colors } = useTheme();
  const { t } = useTranslation('search');
  const text = () => {
    if (isLoading) return t('Searching for results');
    return hasSearchTerm ? t('No search results found') : t('Search for an article');
  };
  return (
    <View style={[styles.container, isLow && { paddingTop: 24 }]}>
      <Icon accessible={false} color={colors.emptyStateText} name={Icons.icon_nav_search} size={90} />
      <Text
        accessibilityLiveRegion="polite"
        style={styles.text}
        testID={createIdFromPrefix(searchTestIds.SEARCH_EMPTY_TEXT)}
      >
        {text()}
      </Text>
    </View>
  );
};
