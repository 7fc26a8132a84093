/*
 * Draws the header's share button for a question in the store, and on a press passes the address
 * of its web page and its title to `share`.
 */
import { AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { share, useSelector } from '../../core';
import { getCurrentSite, PlatformConstants } from '../../core/config';
import { useTranslation } from '../../i18n';
import { Icons } from '../../ui';
import { HeaderButton } from '../../ui/ui';
import { atBreadcrumb } from '../breadcrumb';
import { getSite, getSpecificQuestionByPermatitle } from '../selectors';

/** Comes with the question: the address of its web page names the expert's field. */
export const ShareButton = ({ permatitle }: { permatitle: string }) => {
  const { t } = useTranslation('article');
  const site = useSelector(getSite) ?? '';
  const color = useSelector((state) => getCurrentSite(state).color);
  const question = useSelector((state) => getSpecificQuestionByPermatitle(state, permatitle));
  // Until the question is held there is neither a title nor a field to build the address from. The
  // return comes after the hooks, which must run on each render.
  if (!question) return null;
  const shareQuestion = () => {
    // Each part is encoded before joining, so a space or a slash within one can't break the path:
    // an expertise of "Heart Health" becomes "Heart%20Health" and remains a single segment.
    const path = [site, 'experts', question.expertExpertise, permatitle].map(encodeURIComponent).join('/');
    void share(`${PlatformConstants.instance.siteBaseUrl}/${path}`, question.title, question.title);
  };
  return (
    <HeaderButton
      accessibilityLabel={t('Share')}
      analyticsName={AnalyticsEvents.EXPERTS_QUESTION_SHARE}
      analyticsParams={{
        ...atBreadcrumb(site, question.expertPermatitle),
        [AnalyticsParams.PERMATITLE]: permatitle.toLowerCase(),
      }}
      color={color}
      icon={Icons.icon_social_share}
      onPress={shareQuestion}
    />
  );
};
