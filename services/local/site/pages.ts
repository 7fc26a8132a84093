import type { ArticleModel, ArticleSummary, PostModel } from '../../content';

/** The page frame of one of the group's titles. */
export interface Title {
  name: string;
  sections: [path: string, name: string][];
}

export const escapeHtml = (text = '') => text.replace(/[&<>"']/g, (letter) => `&#${letter.charCodeAt(0)};`);

const aboutLinks = [
  ['/about-us', 'About us'],
  ['/contact-us', 'Contact'],
  ['/terms-and-conditions', 'Terms'],
  ['/privacy-policy', 'Privacy'],
];

export const webPage = ({ name, sections }: Title, heading: string, content: string) => `<!doctype html>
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
<nav>${sections.map(([path, label]) => `<a href="/${path}">${escapeHtml(label)}</a>`).join('')}</nav></div></header>
<main class="page">${content}</main>
<footer class="site"><div class="page">${aboutLinks.map(([path, label]) => `<a href="${path}">${label}</a>`).join('')}
<p>${escapeHtml(name)} is part of Korvane.</p></div></footer>
</body>
</html>`;

const day = (date = '') =>
  new Date(date).toLocaleString('en-ZA', { day: 'numeric', month: 'long', hour: '2-digit', minute: '2-digit' });

export const articlePage = (article: ArticleModel, isLocked: boolean, posts: PostModel[]) => {
  const [picture] = article.images ?? [];
  return `<article>
<a class="label" href="/${escapeHtml(article.categoryBreadcrumb?.replace(/^\w+\//, ''))}">${escapeHtml(article.categoryDisplayName)}</a>
<h1>${escapeHtml(article.title)}</h1>
${article.strapHead ? `<p class="strap">${escapeHtml(article.strapHead)}</p>` : ''}
<p class="byline">${escapeHtml(article.byline)} · <time>${day(article.displayDate)}</time></p>
${
  picture
    ? `<figure><img src="${escapeHtml(picture.url)}" alt="" width="780" height="520">
<figcaption>${escapeHtml(picture.caption)} <strong>${escapeHtml(picture.photographer)}</strong></figcaption></figure>`
    : ''
}
${article.body}
${posts.map(({ postDate, text }) => `<section><p class="byline">${day(postDate)}</p><p>${text}</p></section>`).join('\n')}
${isLocked ? '<div class="subscribe"><h2>The rest is for subscribers</h2><a class="button" href="/subscription">Subscribe</a></div>' : ''}
</article>`;
};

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

/** Pages without an article, by path. */
export const aboutPages: Record<string, [heading: string, content: string]> = {
  '/about-us': [
    'About us',
    `<p>Zentora reports the news of South Africa and the world, all day, in English and Afrikaans. We belong to Korvane,
and our newsroom decides alone what is printed.</p>
<p>We correct mistakes in the article itself and say that we did. Write to <a href="mailto:corrections@example.org">corrections@example.org</a>.</p>`,
  ],
  '/contact-us': [
    'Contact',
    `<p>News tips: <a href="mailto:news@example.org">news@example.org</a>. For something that must not be traced to you, write by post.</p>
<p>Subscriptions and deliveries: <a href="mailto:help@example.org">help@example.org</a>, weekdays from 07:00 to 18:00.</p>`,
  ],
  '/terms-and-conditions': [
    'Terms and conditions',
    `<p>You may read, share and quote our articles. Copying whole ones needs our consent, which we often give.</p>
<h2>Subscriptions</h2><p>A subscription runs from month to month and ends when you cancel it, at the end of the month that is paid.</p>
<h2>Comments</h2><p>Stay with the subject and leave people their dignity. We remove what breaks the law.</p>`,
  ],
  '/privacy-policy': [
    'Privacy policy',
    `<p>We keep what we need to deliver what you asked for: your e-mail address, your subscription and your settings.
We do not sell them.</p><p>You may ask for a copy or have everything deleted at
<a href="mailto:privacy@example.org">privacy@example.org</a>. It takes five working days.</p>`,
  ],
  '/subscription': [
    'Subscribe to Zentora',
    '<p>Everything we write, without a limit, and the e-editions of our sister titles. Cancel when you like.</p><p>In the app, open Profile and choose Subscribe.</p>',
  ],
  '/games': [
    'Games',
    `<p>Today’s puzzles are ready.</p>
<div class="card"><h2><a href="/games/crossword">Crossword</a></h2><time>15 minutes</time></div>
<div class="card"><h2><a href="/games/number-square">Number square</a></h2><time>10 minutes</time></div>
<div class="card"><h2><a href="/games/word-ladder">Word ladder</a></h2><time>5 minutes</time></div>`,
  ],
};
