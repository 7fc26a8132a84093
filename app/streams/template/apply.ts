import type { ArticleSummary } from '../../framework';
import { type StreamItem, type TemplateSection, WidgetType } from '../types';

export const isArticleSection = ({ type }: TemplateSection) => type === WidgetType.ARTICLE;

/** How many articles one pass of the template takes. A section without a count adds none. */
export const articleSlots = (template: TemplateSection[]) =>
  template.reduce((slots, section) => slots + (isArticleSection(section) ? (section.count ?? 0) : 0), 0);

/** Repeats adverts and articles until all articles have a place. Widgets stand in the first pass alone. */
export const padTemplate = (template: TemplateSection[], articleCount: number): TemplateSection[] => {
  const slots = articleSlots(template);
  if (slots >= articleCount) return template;
  if (slots === 0) {
    // Nothing to repeat by. Without any article section the articles would never show.
    return template.some(isArticleSection) ? template : [...template, { type: WidgetType.ARTICLE }];
  }
  const repeated = template.filter((section) => isArticleSection(section) || section.type === WidgetType.AD);
  const more = Math.ceil(articleCount / slots) - 1;
  return [...template, ...Array.from({ length: more }, () => repeated).flat()];
};

const articleRows = new WeakMap<ArticleSummary, StreamItem>();

/** The same row for the same article, so that a further page draws none of the earlier rows again. */
const articleRow = (article: ArticleSummary): StreamItem => {
  const known = articleRows.get(article);
  if (known) return known;
  const row = { ...article, key: String(article.id ?? ''), type: WidgetType.ARTICLE };
  articleRows.set(article, row);
  return row;
};

/** The rows of a list. Nothing follows the last article, and a stream without articles has no rows at all. */
export const apply = (template: TemplateSection[], articles: readonly ArticleSummary[]): StreamItem[] => {
  if (articles.length === 0) return [];
  const rows: StreamItem[] = [];
  let placed = 0;
  for (const section of padTemplate(template, articles.length)) {
    if (placed >= articles.length) break;
    if (isArticleSection(section)) {
      const end = section.count === undefined ? articles.length : placed + section.count;
      const taken = articles.slice(placed, end);
      placed += taken.length;
      rows.push(...taken.map(articleRow));
    } else {
      rows.push({ ...section.data, key: section.data?.key ?? section.type, type: section.type });
    }
  }
  return rows;
};
