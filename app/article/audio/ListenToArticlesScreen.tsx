/*
 * Draws a scrolling page with one centred card: an icon, a heading, an audio player and a button.
 * The sound comes from the app config, not from an article, and the player is handed event names
 * of its own for listening and pausing. The button navigates to the home route. The screen keeps
 * no state itself; it only passes values and callbacks down.
 */
import { ScrollView, Text, View } from 'react-native';
import { AnalyticsEvents, AnalyticsScreens } from '../../analytics';
import { useConfig } from '../../core/config';
import { useTranslation } from '../../i18n';
import type { ScreenOptions } from '../../navigation';
import { navigateTo, RouteActions } from '../../navigation';
import { Icons, type SheetEntry, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Button, Icon, ThemedSafeAreaView } from '../../ui/ui';
import { AudioPlayerWithFocus } from './AudioPlayer';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * Spread into both the card and the player, so a change here shows on both. Android draws its
 * shadow from `elevation`, iOS from the offset, opacity and radius, which is why both sets are
 * here.
 */
const raised: SheetEntry = {
  borderRadius: 4,
  backgroundColor: Colors.backgroundLight,
  elevation: 2,
  shadowColor: Colors.backgroundDark,
  shadowOffset: { width: 0, height: 1 },
  shadowOpacity: 0.14,
  shadowRadius: 2,
};

/**
 * The card fills the width up to 584 and is centred beyond that. With no side insets, a window 400
 * wide leaves 400 - 2 * 12 = 376 for it, while one 800 wide stops it at 584.
 */
const STYLE = ThemeManager.defineComponent('ListenToArticlesScreen', {
  background: { flex: 1, backgroundColor: Colors.backgroundDefault },
  content: { padding: 12 },
  card: { ...raised, width: '100%', maxWidth: 584, alignSelf: 'center', padding: 16 },
  icon: { alignSelf: 'center' },
  heading: {
    ...FontStyles.bold,
    fontSize: FontSizes.large,
    lineHeight: 26,
    textAlign: 'center',
    color: Colors.textDark,
  },
  player: { ...raised, marginVertical: 16 },
  button: { backgroundColor: Colors.accent },
});

/** Shows with a sample what it is like to have articles read aloud. */
export const ListenToArticlesScreen = () => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('article');
  // The default steps in only when the config has no such entry, so the player still gets a
  // string.
  const { listenToArticlesDemo = '' } = useConfig();
  const toTopStories = () =>
    navigateTo(RouteActions.Home({ navigateToMainSite: true, disableTrackingDuringNavigation: true }));
  return (
    <ThemedSafeAreaView>
      <ScrollView contentContainerStyle={styles.content} style={styles.background}>
        <View style={styles.card}>
          <Icon color={colors.textDark} name={Icons.audio_icon} size={64} style={styles.icon} />
          <Text accessibilityRole="header" style={styles.heading}>
            {t('Listen to Articles')}
          </Text>
          <View style={styles.player}>
            <AudioPlayerWithFocus
              overrideListenAnalyticsName={AnalyticsEvents.LISTEN_TO_ARTICLES_SAMPLE}
              overridePauseAnalyticsName={AnalyticsEvents.ARTICLE_PAUSE_SAMPLE}
              source={listenToArticlesDemo}
              title={t('Listen to articles')}
            />
          </View>
          <Button analyticsName={AnalyticsEvents.HOME_LINK} backgroundColor={colors.accent} onPress={toTopStories}>
            {t('Go to Top Stories')}
          </Button>
        </View>
      </ScrollView>
    </ThemedSafeAreaView>
  );
};

ListenToArticlesScreen.navigationOptions = (): ScreenOptions => ({
  analyticsName: AnalyticsScreens.LISTEN_TO_ARTICLES,
});
