/*
 * Draws the top of an expert's card: the portrait beside the view count, expertise and name. The
 * count is a small component of its own, so its colours and translation are looked up only when it
 * is drawn.
 */
import { Text, View } from 'react-native';
import { useTranslation } from '../../i18n';
import { Icons, useTheme } from '../../ui';
import { Icon } from '../../ui/ui';
import { Portrait } from '../Portrait';
import { useCardStyle } from './style';

const ViewCount = ({ count }: { count: number }) => {
  const styles = useCardStyle();
  const { colors } = useTheme();
  const { t } = useTranslation('experts');
  return (
    <View style={styles.views}>
      <Icon accessible={false} color={colors.separator} name={Icons.eye} size={14} />
      <Text style={styles.viewsText}>{`${count} ${t('views')}`}</Text>
    </View>
  );
};

interface ExpertHeaderProps {
  thumbnailUrl: string;
  questionsViewTotal: number;
  /** Fewer views aren't shown; without it, none are. */
  minQuestionsViewTotal?: number;
  expertise: string;
  displayName: string;
}

/**
 * The count is compared with `>=`, so with a minimum of 100 a total of 99 hides it and 100 shows
 * it. A missing minimum becomes `Infinity`, which no finite total reaches.
 */
export const ExpertHeader = (props: ExpertHeaderProps) => {
  const { thumbnailUrl, questionsViewTotal, minQuestionsViewTotal, expertise, displayName } = props;
  const styles = useCardStyle();
  return (
    <View style={styles.header}>
      <Portrait size={64} url={thumbnailUrl} />
      <View style={styles.names}>
        {questionsViewTotal >= (minQuestionsViewTotal ?? Infinity) && <ViewCount count={questionsViewTotal} />}
        <Text style={styles.expertise}>{expertise}</Text>
        <Text style={styles.displayName}>{displayName}</Text>
      </View>
    </View>
  );
};
