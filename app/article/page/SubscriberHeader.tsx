/*
 * Lays out the top row of a subscriber article: the two badge elements it is given on the left
 * and, when the hasGifting gate is on, a labelled gift button on the right. The row has no
 * behaviour of its own, as a press goes straight to the callback from the caller. The second
 * component is separate from the row and decides by the has7030 gate alone whether the subscriber
 * mark is drawn.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { useIsFeatureGated } from '../../core/config';
import { useTranslation } from '../../i18n';
import { ForSubscribers } from '../../streams/ui';
import { articleTestIds, createIdFromPrefix, Icons, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { ButtonIcon, Icon, IconPositions } from '../../ui/ui';

const STYLE = ThemeManager.defineComponent('ArticleForSubscribersHeader', {
  container: {
    width: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 8,
  },
  labelContainer: { flexDirection: 'row', alignItems: 'center' },
  shareButtonLabel: { ...Themed.FontStyles.bold, color: Themed.Colors.accent, fontSize: 11, flexShrink: 1 },
  shareButton: { marginRight: -9 },
});

interface SubscriberHeaderProps {
  /**
   * Runs on a press of the gift button. With the gate off there is no button, and nothing in this
   * row calls it.
   */
  shareCallback: () => void;
  /**
   * An element that is already built, not a component type, so it is placed in the row as it is.
   */
  SubLogo: ReactElement;
  Decoration: ReactElement;
}

/** The top of a subscriber article: its badges, and the way to give it away. */
export const ArticleForSubscribersHeader = ({ shareCallback, SubLogo, Decoration }: SubscriberHeaderProps) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('article');
  const hasGifting = useIsFeatureGated('hasGifting');
  return (
    <View style={styles.container}>
      <View style={styles.labelContainer}>
        {SubLogo}
        {Decoration}
      </View>
      {hasGifting ? (
        <ButtonIcon
          Icon={<Icon color={colors.accent} name={Icons.gift_menu_icon} size={16} />}
          iconPosition={IconPositions.RIGHT}
          labelStyle={styles.shareButtonLabel}
          onPress={shareCallback}
          style={styles.shareButton}
          testID={createIdFromPrefix(articleTestIds.SHARE_BUTTON)}
        >
          {t('Share this subscriber article')}
        </ButtonIcon>
      ) : null}
    </View>
  );
};

/** The subscriber mark. Where most articles are for subscribers, none is marked. */
export const DisplayInSubArticle = (_: { isLockedArticle?: boolean }) =>
  useIsFeatureGated('has7030') ? null : <ForSubscribers />;
