export { NewsletterArticleWidgetEmbed } from './embed/NewsletterArticleWidgetEmbed';
