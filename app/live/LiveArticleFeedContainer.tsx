/*
 * Decides which view gets the live posts. While the page loads there is only a loading view; a
 * match needs the feature switch and a sport, a race needs a numeric id, and whatever is left
 * falls back to the plain feed. The feed's own props pass through untouched.
 */
import { useIsFeatureGated } from '../core/config';
import type { ArticleSummary } from '../framework';
import { LiveArticleFeed, type LiveArticleFeedProps } from './feed/LiveArticleFeed';
import { LoadingView } from './feed/states';
import { SportTabView } from './match/SportTabView';
import { FormulaOneTabView } from './race/FormulaOneTabView';
import { SportType } from './SportType';

interface LiveArticleFeedContainerProps extends LiveArticleFeedProps {
  active: boolean;
  article: ArticleSummary;
  loadingPage: boolean;
  sportType?: string;
  matchId: string;
  intervalDuration: number;
}

/** Chooses how the posts are shown: by themselves, with a match or with a race. */
export const LiveArticleFeedContainer = (props: LiveArticleFeedContainerProps) => {
  const { active, article, loadingPage, sportType, matchId, intervalDuration, ...feed } = props;
  // Read before the early return, since a hook has to run in each render.
  const showsMatches = useIsFeatureGated('sportLiveArticles');
  if (loadingPage) return <LoadingView />;

  const isRace = sportType === SportType.FORMULA_ONE;
  // Any sport text except the race's comes here, even one that SportType doesn't list.
  if (showsMatches && sportType && !isRace) {
    return <SportTabView {...feed} headerView={feed.renderHeader} matchId={matchId} sportType={sportType} />;
  }
  // '1093' gives 1093, while an empty or wordy id gives NaN and leads to the plain feed. The
  // switch for matches has no say over races.
  const raceId = Number.parseInt(matchId, 10);
  if (!isRace || Number.isNaN(raceId)) return <LiveArticleFeed {...feed} />;
  // The race view gets the news of new posts and the way to load them itself, so the feed inside
  // it keeps its own notice off.
  return (
    <FormulaOneTabView
      article={article}
      intervalDuration={intervalDuration}
      isActive={active}
      liveArticleFeed={<LiveArticleFeed {...feed} renderNewPostsAvailable={false} />}
      loadNewLiveFeedPosts={feed.loadNewPosts}
      newLiveFeedPostsAvailable={feed.newPostsAvailable}
      raceId={raceId}
    />
  );
};
