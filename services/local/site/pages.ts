/*
 * Builds the site's HTML as plain strings. `articlePage` and `sectionPage` make the content, and
 * `webPage` puts it unescaped into the common frame with header, menu and footer. Plain text is
 * therefore escaped where it is inserted, while article bodies, post texts and embeds pass through
 * as the HTML they are.
 */
import type { ArticleModel, ArticleSummary, PostModel } from '../../content';
import { sectionNames } from '../content/records';
import { TIME_ZONE } from '../southAfrica';

/**
 * One pass over the text, so the ampersands it writes are not escaped again: "R&B" becomes
 * "R&#38;B". Both kinds of quotes are covered, which lets the result stand inside an attribute.
 */
export const escapeHtml = (text = '') => text.replace(/[&<>"']/g, (letter) => `&#${letter.charCodeAt(0)};`);

const aboutLinks = [
  ['/about-us', 'About us'],
  ['/contact-us', 'Contact'],
  ['/terms-and-conditions', 'Terms'],
  ['/privacy-policy', 'Privacy'],
];

/**
 * Each of these must also be a key of `sectionNames`, or the menu would read "undefined".
 */
const sections = ['news', 'politics', 'business', 'sport', 'life', 'opinion'];

/** A whole page, in the frame of one of the group's titles. */
export const webPage = (name: string, heading: string, content: string) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(heading)} | ${escapeHtml(name)}</title>
<link rel="stylesheet" href="/style.css">
<script src="/helper.js"></script>
</head>
<body>
<header class="site"><div class="page"><a class="name" href="/">${escapeHtml(name)}</a>
<nav>${sections.map((path) => `<a href="/${path}">${sectionNames[path]}</a>`).join('')}</nav></div></header>
<main class="page">${content}</main>
<footer class="site"><div class="page">${aboutLinks.map(([path, label]) => `<a href="${path}">${label}</a>`).join('')}
<p>${escapeHtml(name)} is part of Korvane.</p></div></footer>
</body>
</html>`;

/**
 * The fixed time zone keeps the server's own out of the page: 22:30 UTC on 30 June reads as 00:30
 * on 1 July. A missing date gives "Invalid Date" and does not throw.
 */
const day = (date = '') =>
  new Date(date).toLocaleString('en-ZA', {
    timeZone: TIME_ZONE,
    day: 'numeric',
    month: 'long',
    hour: '2-digit',
    minute: '2-digit',
  });

const postSection = ({ postDate, text, embedHtml = '', largeImageUrl, relatedUrl, relatedText }: PostModel) =>
  `<section><p class="byline">${day(postDate)}</p><p>${text}</p>${embedHtml}
${largeImageUrl ? `<img src="${escapeHtml(largeImageUrl)}" alt="" loading="lazy">` : ''}
${relatedUrl ? `<p><a href="${escapeHtml(relatedUrl)}">${escapeHtml(relatedText)}</a></p>` : ''}</section>`;

/**
 * A lock only adds the box for subscribers at the end; the body is printed as given, so the caller
 * must have shortened it. The category link drops the first part of the breadcrumb: "zentora/news"
 * leads to /news.
 */
export const articlePage = (article: ArticleModel, posts: PostModel[], isWide = false) => {
  // Only the first picture is shown, and an article without pictures gets no figure.
  const [picture] = article.images ?? [];
  return `<article${isWide ? ' class="wide"' : ''}>
<a class="label" href="/${escapeHtml(article.categoryBreadcrumb?.replace(/^\w+\//, ''))}">${escapeHtml(article.categoryDisplayName)}</a>
<h1>${escapeHtml(article.title)}</h1>
${article.synopsis ? `<p class="strap">${escapeHtml(article.synopsis)}</p>` : ''}
<p class="byline">${escapeHtml(article.byline)} · <time>${day(article.displayDate)}</time></p>
${
  picture
    ? `<figure><img src="${escapeHtml(picture.url)}" alt="" width="780" height="520">
<figcaption>${escapeHtml(picture.caption)} <strong>${escapeHtml(picture.photographer)}</strong></figcaption></figure>`
    : ''
}
${article.body}
${posts.map(postSection).join('\n')}
${article.lockStatus?.isLocked ? '<div class="subscribe"><h2>The rest is for subscribers</h2><a class="button" href="/subscription">Subscribe</a></div>' : ''}
</article>`;
};

/**
 * The caller cuts the list into pages and leaves `next` out on the last one. With 31 stories, 15
 * to a page, pages 1 and 2 have the link and page 3 has none.
 */
export const sectionPage = (
  heading: string,
  stories: ArticleSummary[],
  next?: string,
) => `<h1>${escapeHtml(heading)}</h1>
${stories
  .map(
    ({ title, articleUrl, thumbnails, categoryDisplayName, displayDate }) => `<div class="card"><div>
<span class="label">${escapeHtml(categoryDisplayName)}</span>
<h2><a href="${escapeHtml(articleUrl)}">${escapeHtml(title)}</a></h2><time>${day(displayDate)}</time></div>
${thumbnails ? `<img src="${escapeHtml(thumbnails.small)}" alt="" loading="lazy">` : ''}</div>`,
  )
  .join('\n')}
${next ? `<p><a href="${escapeHtml(next)}">Older stories</a></p>` : ''}`;
