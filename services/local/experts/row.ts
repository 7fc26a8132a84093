import { escapeHtml } from '../site/pages';

/**
 * One question; an expert's newest stands first. Without an answer it waits for one. In an answer "|" ends a
 * paragraph, "- " begins an item of a list, and [words](address) is a link; "story:NAME" leads to that article.
 */
export type Row = [category: string, title: string, question: string, answer?: string];

export const paragraph = (text: string) => `<p>${text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')}</p>`;

export const answerHtml = (answer: string, addressOfStory: (name: string) => string | undefined) =>
  answer
    .split('|')
    .map((text) => (text.startsWith('- ') ? `<ul><li>${text.slice(2)}</li></ul>` : paragraph(text)))
    .join('')
    .replaceAll('</ul><ul>', '')
    .replace(/\[(.+?)\]\((.+?)\)/g, (_, words: string, target: string) => {
      const address = target.startsWith('story:') ? addressOfStory(target.slice('story:'.length)) : target;
      return address ? `<a href="${escapeHtml(address)}">${words}</a>` : words;
    });
