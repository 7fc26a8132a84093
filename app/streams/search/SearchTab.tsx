/*
 * Places the article search in a tab and passes on `navigation`, through which the search hears of
 * the blur.
 */
import { getStrings } from '../../core/config';
import { TabContainer } from '../../ui/ui';
import { ArticleSearch, type ArticleSearchProps } from './ArticleSearch';

export const SearchTab = ({ navigation }: ArticleSearchProps) => (
  <TabContainer>
    <ArticleSearch navigation={navigation} />
  </TabContainer>
);

SearchTab.navigationOptions = () => ({ title: getStrings().searchTitle.join('') });
