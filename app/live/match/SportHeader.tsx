/*
 * Draws the band above the tabs with both crests and the score between them. SportHeader waits for
 * the match, then picks the short or the long layout by sport; both are the same Score component
 * with different styles. Nothing is fetched here, so the band follows the `data` it is given.
 */
import { Text, View } from 'react-native';
import { ThemeManager, useStyle } from '../../ui';
import { ImageComponent } from '../../ui/ui';
import { LoadingView } from '../feed/states';
import { SportType } from '../SportType';
import { bold, figures, regular, row } from '../style';
import type { Match, MatchProps } from './match';

const STYLE = ThemeManager.defineComponent('sportHeader', {
  container: { ...row, minHeight: 100, paddingHorizontal: 10 },
  loadingView: { height: 100 },
  teamContainer: { width: 72 },
  matchInfoContainer: { flex: 1, paddingHorizontal: 4 },
  longFormatMatchScoreContainer: { alignSelf: 'flex-end', paddingBottom: 6 },
  shortFormatMatchScoreText: { ...bold, ...figures, fontSize: 26, letterSpacing: -0.67, textAlign: 'center' },
  longFormatMatchScoreText: { ...bold, fontSize: 16, letterSpacing: -0.67, marginVertical: 2, textAlign: 'center' },
  matchStatusText: { ...regular, fontSize: 16, textAlign: 'center' },
});

/**
 * The container keeps its width of 72 even without an image, so the score stays centred when one
 * crest is missing.
 */
const ScoreHeaderImage = ({ src, name }: { src?: string; name?: string }) => (
  <View style={useStyle(STYLE).teamContainer}>
    {src ? <ImageComponent accessibilityLabel={name} height={72} source={src} width={72} /> : null}
  </View>
);

type Scorecard = NonNullable<Match['scorecard']>;

/**
 * A missing score becomes empty text, so a match without scores shows just the dash between the
 * crests. `??` replaces only null and undefined, so a score of 0 would still be shown.
 */
const Score = ({ homeTeam, awayTeam, matchStatus, isLong }: Scorecard & { isLong?: boolean }) => {
  const styles = useStyle(STYLE);
  return (
    <View style={styles.container}>
      <ScoreHeaderImage name={homeTeam?.name} src={homeTeam?.logo} />
      <View style={[styles.matchInfoContainer, isLong && styles.longFormatMatchScoreContainer]}>
        <Text style={isLong ? styles.longFormatMatchScoreText : styles.shortFormatMatchScoreText}>
          {`${homeTeam?.score ?? ''} - ${awayTeam?.score ?? ''}`}
        </Text>
        <Text style={styles.matchStatusText}>{matchStatus}</Text>
      </View>
      <ScoreHeaderImage name={awayTeam?.name} src={awayTeam?.logo} />
    </View>
  );
};

/** Cricket's score is long, and stands lower and smaller. */
const LongFormatSportHeader = (scorecard: Scorecard) => <Score {...scorecard} isLong />;

/** The score between the two crests. */
export const SportHeader = ({ data, sportType }: MatchProps) => {
  const styles = useStyle(STYLE);
  // No data means that the match is still awaited. The loading view is as high as the band's
  // minimum, 100, which limits the jump when the score arrives.
  if (!data) {
    return (
      <View style={styles.loadingView}>
        <LoadingView />
      </View>
    );
  }
  // A match without a scorecard leaves out the band; the message about it is shown by ScoreCard.
  if (!data.scorecard) return null;
  // The long layout is the fallback: whatever is neither football nor rugby gets it, not cricket
  // alone.
  const isShort = sportType === SportType.FOOTBALL || sportType === SportType.RUGBY;
  return isShort ? <Score {...data.scorecard} /> : <LongFormatSportHeader {...data.scorecard} />;
};
