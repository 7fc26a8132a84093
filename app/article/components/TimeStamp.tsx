/*
 * Shows a clock icon and the time of publication in one row. The date goes to ZQUtils.getTimeStamp
 * just as it came, as a Date, a string or undefined, so the wording is decided there. The row and
 * its icon are drawn even without a date.
 */
import { Text, View } from 'react-native';
import { ZQUtils } from '../../core';
import { articleTestIds, createIdFromPrefix, Icons, Themed, ThemeManager, useStyle } from '../../ui';
import { Icon } from '../../ui/ui';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('ArticleComponents.TimeStamp', {
  container: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  icon: { fontSize: FontSizes.h6, marginRight: 4, color: Colors.textDark },
  text: { ...FontStyles.regular, fontSize: 11, lineHeight: 16, color: Colors.textDark },
});

/** When an article was published. */
export const TimeStamp = ({ date }: { date?: Date | string }) => {
  const styles = useStyle(STYLE);
  return (
    <View style={styles.container}>
      <Icon name={Icons.icon_time} style={styles.icon} />
      <Text style={styles.text} testID={createIdFromPrefix(articleTestIds.ARTICLE_PUBLISHED_TIME_TEXT)}>
        {ZQUtils.getTimeStamp(date)}
      </Text>
    </View>
  );
};
