/*
 * Shows the scorecard of a match in a card, with both teams on top and a summary chosen by sport
 * below. ScoreCard settles whether there is anything to draw yet and passes a loaded scorecard on
 * to ScoreCardDetail, which looks up the summary. Being memoised, the card is drawn again for new
 * props only when `data` or `sportType` changes.
 */
import { type ComponentType, memo } from 'react';
import { Text, View } from 'react-native';
import { useTranslation } from '../../i18n';
import { ThemeManager, useStyle } from '../../ui';
import { ImageComponent } from '../../ui/ui';
import { LoadingView } from '../feed/states';
import { SportType } from '../SportType';
import { bold, centred, faint, raised } from '../style';
import { CricketSummary } from './CricketSummary';
import type { Match, MatchProps } from './match';
import { FootballSummary, RugbySummary } from './summaries';

const STYLE = ThemeManager.defineComponent('scoreCard', {
  mainContainer: { ...raised, margin: 12, paddingTop: 10, overflow: 'hidden' },
  loadingView: { height: 100 },
  errorView: { ...centred, minHeight: 100, paddingHorizontal: 20, paddingBottom: 10 },
  errorText: { ...faint, fontSize: 15, textAlign: 'center' },
});
const DETAIL_STYLE = ThemeManager.defineComponent('scoreCardDetail', {
  row: { flexDirection: 'row', marginBottom: 15 },
  homeContent: { flex: 3, paddingLeft: 20, alignItems: 'flex-start' },
  gap: { flex: 2 },
  awayContent: { flex: 3, paddingRight: 20, alignItems: 'flex-end' },
  teamLogo: { marginBottom: 5, marginHorizontal: -8 },
  teamText: { ...bold, fontSize: 16, lineHeight: 20 },
  awayText: { textAlign: 'right' },
});

/**
 * The key is the sport type handed down from the page. Another sport needs an entry here, or its
 * detail stays empty.
 */
const summaries = new Map<string, ComponentType<{ data: Match }>>([
  [SportType.FOOTBALL, FootballSummary],
  [SportType.RUGBY, RugbySummary],
  [SportType.CRICKET, CricketSummary],
]);

/**
 * Without a source no image is mounted, and the team's name moves up into its place.
 */
const TeamLogoImage = ({ src }: { src: string }) => {
  const styles = useStyle(DETAIL_STYLE);
  return src ? <ImageComponent height={32} source={src} style={styles.teamLogo} width={44} /> : null;
};

const ScoreCardDetail = ({ data, sportType }: Required<MatchProps>) => {
  const styles = useStyle(DETAIL_STYLE);
  // The fallback to an empty object lets the check below cover a missing scorecard as well as a
  // missing team.
  const { homeTeam, awayTeam } = data.scorecard ?? {};
  const Summary = summaries.get(sportType);
  // Both teams and a summary are needed; with one of them missing, no half-filled row is drawn.
  if (!homeTeam || !awayTeam || !Summary) return null;
  return (
    <>
      <View style={styles.row}>
        <View style={styles.homeContent}>
          <TeamLogoImage src={homeTeam.logo} />
          <Text style={styles.teamText}>{homeTeam.name}</Text>
        </View>
        <View style={styles.gap} />
        <View style={styles.awayContent}>
          <TeamLogoImage src={awayTeam.logo} />
          <Text style={[styles.teamText, styles.awayText]}>{awayTeam.name}</Text>
        </View>
      </View>
      <Summary data={data} />
    </>
  );
};

/** Both sides, over what their sport counts. */
export const ScoreCard = memo(({ data, sportType }: MatchProps) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  // Three cases are told apart: no match yet shows the loading view, a match without a scorecard
  // shows the error text, and a match with one shows the detail.
  const content = () => {
    if (data?.scorecard) return <ScoreCardDetail data={data} sportType={sportType} />;
    return data ? (
      <View style={styles.errorView}>
        <Text style={styles.errorText}>{t('There was an error loading the scorecard')}</Text>
      </View>
    ) : (
      <View style={styles.loadingView}>
        <LoadingView />
      </View>
    );
  };
  return <View style={styles.mainContainer}>{content()}</View>;
});
