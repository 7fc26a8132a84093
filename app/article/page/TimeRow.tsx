/*
 * Lays out an article's date and edition label in one row, with a separator only when both are
 * there; a part that is undefined or an empty string is left out.
 */
import { View, type ViewStyle } from 'react-native';
import { StrapHead, TimeStamp } from '../components';

interface TimeRowProps {
  displayDate?: string;
  strapHead?: string;
  styles: Record<'timeStrapHeadContainer' | 'separator', ViewStyle>;
}

/** When the article was published, and in which edition. */
export const TimeRow = ({ displayDate, strapHead, styles }: TimeRowProps) => (
  <View style={styles.timeStrapHeadContainer}>
    {displayDate ? <TimeStamp date={displayDate} /> : null}
    {displayDate && strapHead ? <View style={styles.separator} /> : null}
    {strapHead ? <StrapHead strapHead={strapHead} /> : null}
  </View>
);
