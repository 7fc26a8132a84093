/*
 * Draws the general invitation to sign up: an icon, a heading, an optional line below it and a
 * ticked list of features. The texts come from the configured strings, so the component takes no
 * props and keeps no state. Each entry of the list goes to TextWithCheckMark, which lays out one
 * row.
 */
import { Text, View } from 'react-native';
import { useStrings } from '../../core/config';
import { createIdFromPrefix, featureDialogsTestIds, Icons, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Icon, Space } from '../../ui/ui';
import { TextWithCheckMark } from './TextWithCheckMark';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * The icons take their colours and sizes as props, so those come from useTheme inside the
 * component and not from this sheet.
 */
const STYLE = ThemeManager.defineComponent('auth.RegistrationForm.RegistrationFeatures', {
  icon: { alignSelf: 'center' },
  header: {
    ...FontStyles.bold,
    fontSize: FontSizes.h3,
    color: Colors.textDark,
    textAlign: 'center',
    paddingBottom: 8,
  },
  subHeader: { ...FontStyles.regular, fontSize: FontSizes.regular, textAlign: 'center' },
  featureList: { alignSelf: 'center', maxWidth: '100%' },
  featureText: {
    ...FontStyles.bold,
    fontSize: FontSizes.regular,
    flexShrink: 1,
    lineHeight: 22,
    paddingVertical: 4,
    marginLeft: 8,
    color: Colors.textDark,
  },
});

export const AllFeatures = () => {
  // subFeatureList has to be an array, as it is mapped without a check; an empty one leaves the
  // heading above an empty list. Its texts serve as the React keys too, so they must differ from
  // one another.
  const strings = useStrings();
  const { colors, fontSizes } = useTheme();
  const styles = useStyle(STYLE);
  return (
    <View>
      <Icon color={colors.link} name={Icons.sign_up} size={64} style={styles.icon} />
      <Space height={10} />
      <Text
        accessibilityRole="header"
        style={styles.header}
        testID={createIdFromPrefix(featureDialogsTestIds.CTA_HEADER)}
      >
        {strings.subFeatureCTAHeader}
      </Text>
      {strings.subFeatureSubHeader ? (
        <Text style={styles.subHeader} testID={createIdFromPrefix(featureDialogsTestIds.CTA)}>
          {strings.subFeatureSubHeader}
        </Text>
      ) : null}
      <Space height={10} />
      <View style={styles.featureList}>
        {strings.subFeatureList.map((feature) => (
          <TextWithCheckMark
            iconColor={colors.accentSecondary}
            iconSize={fontSizes.navIconRegular}
            key={feature}
            text={feature}
            textStyle={styles.featureText}
          />
        ))}
      </View>
    </View>
  );
};
