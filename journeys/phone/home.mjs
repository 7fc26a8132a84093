/**
 * Expects a known headline and an article list item, with no tap or route before.
 */
export default { see: ['Water bill passes', /clickableArticleListItem$/] };
