/*
 * Shows a book icon, the translated word for the edition and the edition's name in one row.
 */
import { Text, View } from 'react-native';
import { useTranslation } from '../../i18n';
import { Icons, Themed, ThemeManager, useStyle } from '../../ui';
import { Icon } from '../../ui/ui';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * The label sets its font style alone and takes size and colour from the text around it, as nested
 * texts do. Shrinking lets a long name wrap beside the icon instead of running out of the row.
 */
const STYLE = ThemeManager.defineComponent('ArticleComponents.StrapHead', {
  container: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, marginBottom: 8 },
  icon: { fontSize: FontSizes.h6, marginRight: 4, color: Colors.textDark },
  text: { ...FontStyles.regular, flexShrink: 1, fontSize: 11, lineHeight: 16, color: Colors.textDark },
  label: FontStyles.bold,
});

/** The printed edition that carried the article. */
export const StrapHead = ({ strapHead }: { strapHead: string }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  return (
    <View style={styles.container}>
      <Icon name={Icons.nav_book} style={styles.icon} />
      <Text style={styles.text}>
        <Text style={styles.label}>{t('Edition')} </Text>
        {strapHead}
      </Text>
    </View>
  );
};
