import { AnalyticsParams } from '../analytics';

/** Where in the experts' section something happened: on a site's listing, or with one of its experts. */
export const breadcrumbOf = (site: string | undefined, expertPermatitle?: string) =>
  `${site ?? ''}/experts${expertPermatitle === undefined ? '' : `/${expertPermatitle.toLowerCase()}`}`;

/** The same as the parameters of an event. */
export const atBreadcrumb = (site: string | undefined, expertPermatitle?: string) => ({
  [AnalyticsParams.BREADCRUMB]: breadcrumbOf(site, expertPermatitle),
});
