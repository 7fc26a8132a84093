import { useSelector } from '../../core';
import { TabContainer } from '../../ui/ui';
import { getHomePages } from '../site/pages';
import { SiteConfigArticleStream } from './SiteConfigArticleStream';

export const HomeScreen = () => {
  const pages = useSelector(getHomePages);
  return <TabContainer>{pages[0] ? <SiteConfigArticleStream active config={pages[0]} /> : null}</TabContainer>;
};
