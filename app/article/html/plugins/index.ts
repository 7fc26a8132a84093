export { default as BlockQuotePlugin } from './BlockQuotePlugin';
export { default as BrightcovePlugin } from './BrightcovePlugin';
export { CustomLegacyPlugin, CustomPlugin, type CustomTemplate, OovvuuPlugin } from './custom';
export { default as ImagesPlugin } from './ImagesPlugin';
export { default as InfoBlockPlugin } from './InfoBlockPlugin';
export { default as InfoGraphPlugin } from './InfoGraphPlugin';
export { default as NewsletterArticleWidgetPlugin } from './NewsletterArticleWidgetPlugin';
export { SimplePlugin } from './SimplePlugin';
export { default as TwitterPlugin } from './TwitterPlugin';
