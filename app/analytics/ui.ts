export { ArticleAd, type ArticleAdProps } from './ArticleAd';
export { AdCache, AdContainer, AdContext } from './adPlaces';
