/*
 * Pairs each subscribers' feature with the texts, icon and analytics name of its prompt. The hook
 * builds the panels from configured and translated strings and returns them in a map keyed by
 * route, made anew at every call.
 */
import { AnalyticsEvents } from '../../analytics';
import { PostAuthTarget } from '../../auth';
import { useStrings } from '../../core/config';
import { useTranslation } from '../../i18n';
import type { GlyphName } from '../../ui';

interface Panel {
  header: string;
  body?: string[];
  icon: GlyphName;
  analyticsName: string;
}

/**
 * Only the profile and the games pass an analytics name of their own; the others share the
 * default.
 */
const panel = (
  header: string,
  body: string[],
  icon: GlyphName,
  analyticsName: string = AnalyticsEvents.SUBSCRIBE_LINK,
) => ({
  header,
  body,
  icon,
  analyticsName,
});

/** What each subscribers' feature says for itself, by the name of its route. */
export const useGetAuthTargetToStrings = (): Map<string, Panel> => {
  const strings = useStrings();
  const { t } = useTranslation('subscriptionFlow');
  const comments = panel(strings.commentCTAHeader, strings.commentCTA, 'icon_comment');
  const gifting = panel(strings.giftingCTAHeader, strings.giftingCTA, 'gift_menu_icon');
  // The first of each pair must be a key of PostAuthTarget, so a misspelt name doesn't compile.
  const panels: [keyof typeof PostAuthTarget, Panel][] = [
    ['E_PUBLICATIONS', panel(strings.eEditionCTAHeader, strings.eEditionCTA, 'icon_e_edition')],
    ['COMMENTS', comments],
    ['MY_COMMENTS', comments],
    ['CHANGE_USERNAME', comments],
    ['SHARED_ARTICLES', gifting],
    ['GIFT_ARTICLE', gifting],
    [
      'MY_PROFILE_DETAILS',
      panel(t('Subscribe today!'), strings.profileDetailsCTA, 'icon_nav_profile', AnalyticsEvents.MY_PROFILE_DETAILS),
    ],
    ['LISTEN_TO_ARTICLES', panel(strings.listenCTAHeader, strings.listenCTA, 'audio_icon')],
    ['NEWSLETTERS', panel(t('Subscribe to get exclusive newsletters'), strings.defaultCTA, 'icon_news')],
    ['GAMES', panel(strings.gamesCTAHeader, strings.gamesCTA, 'icon_nav_games', AnalyticsEvents.GAMES_LINK)],
  ];
  // Targets that shared a route would collapse into one entry, the last. A target without a row,
  // such as MY_ZENTORA_SUBSCRIPTION, finds undefined.
  return new Map(panels.map(([target, each]) => [PostAuthTarget[target].payload.route, each]));
};
