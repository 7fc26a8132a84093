/*
 * Turns a failed edition into an error view whose e-mail text carries the edition, the page and
 * the message as JSON.
 */
import { useTranslation } from '../../i18n';
import { ErrorView } from '../../ui/ui';
import type { RouteEdition } from '../details';

/**
 * The props are serialised whole, so a prop added here lands in the e-mail text too.
 */
export const EPubError = (report: { edition: RouteEdition; pageNumber: number; errorMessage: string }) => {
  const { t } = useTranslation('ePublications');
  return (
    <ErrorView
      emailMessage={`${t('Report e-Edition Error')}:\n${JSON.stringify(report)}`}
      text={t('There was an error loading this edition')}
    />
  );
};
