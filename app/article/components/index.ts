export { ArticleFooter as Footer, type FooterInfo } from './ArticleFooter';
export { FeaturedImage } from './FeaturedImage';
export { Heading } from './Heading';
export { Keywords } from './Keywords';
export { RecipeIngredients } from './RecipeIngredients';
export { RelatedArticles } from './RelatedArticles';
export { StrapHead } from './StrapHead';
export { Synopsis } from './Synopsis';
export { TimeStamp } from './TimeStamp';
