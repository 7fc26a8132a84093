/*
 * Draws a play button, a slider and the time left for one recording. The playing itself is in
 * `useRecording`, which gives back a status, the position and the handlers, so the component keeps
 * no state of its own. The status picks the icon, the label, the words above the slider and the
 * analytics name. Focus comes in as a prop, and `AudioPlayerWithFocus` fills it in from the
 * navigation.
 */
import Slider from '@react-native-community/slider';
import { useIsFocused } from '@react-navigation/native';
import { Text, View } from 'react-native';
import { AnalyticsEvents, generateArticleAnalyticsParams } from '../../analytics';
import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { articleTestIds, createIdFromPrefix, Icons, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Icon, Loader, TrackedTouchable } from '../../ui/ui';
import { getActiveArticle } from '../activeArticle/slice';
import { textColumn } from '../components/column';
import { msToTime } from './msToTime';
import { useRecording } from './useRecording';

const { Colors, FontStyles } = Themed;

/**
 * `textColumn` is spread before `paddingVertical`, so the padding set here wins over one it may
 * bring. The button and the time take 20% each and the slider gets the rest. In a container 250
 * wide, 20% would be 50, so `minWidth` holds the button at 58. `tabular-nums` gives the digits one
 * width, which keeps the time from shifting as it counts down.
 */
const STYLE = ThemeManager.defineComponent('AudioPlayer', {
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    ...textColumn,
    paddingVertical: 16,
  },
  toggle: { width: '20%', minWidth: 58 },
  sliderSection: { flex: 1 },
  label: {
    ...FontStyles.regular,
    fontSize: 12,
    lineHeight: 16,
    alignSelf: 'flex-end',
    marginBottom: -8,
    color: Colors.textDark,
  },
  slider: { width: '100%', height: 40 },
  time: {
    ...FontStyles.regular,
    width: '20%',
    paddingLeft: 8,
    fontSize: 12,
    lineHeight: 16,
    fontVariant: ['tabular-nums'],
    color: Colors.textDark,
  },
});

/**
 * The keys are the statuses that `ToggleSign` accepts, and the values are keys for `t`. A new
 * status needs an entry here and in `words`.
 */
const LABELS = {
  playing: 'press to pause the audio',
  loading: 'the audio is loading',
  paused: 'press to play the audio',
} as const;

interface AudioPlayerProps {
  source: string;
  /** Stands beside the button while nothing plays. */
  title?: string;
  overrideListenAnalyticsName?: string;
  /**
   * Sent for a press while the recording loads as well as while it plays.
   */
  overridePauseAnalyticsName?: string;
  /**
   * Blocks the button and changes its label. The slider goes by `isLoaded` instead.
   */
  isDisabled?: boolean;
  /** The screen that shows the player is in front. */
  isFocused: boolean;
}

const ToggleSign = ({ status }: { status: keyof typeof LABELS }) => {
  const { colors } = useTheme();
  if (status === 'loading') return <Loader />;
  return status === 'playing' ? (
    <Icon color={colors.primaryDark} name={Icons.icon_pause} size={50} />
  ) : (
    <Icon color={colors.accent} name={Icons.icon_play} size={50} />
  );
};

/** Reads a text aloud. */
export const AudioPlayer = (props: AudioPlayerProps) => {
  const { source, isDisabled = false, isFocused } = props;
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('article');
  const article = useSelector(getActiveArticle);
  // The title is an empty text while no article is active. `isFocused` is passed on because the
  // recording is given up when the screen is left, and the next press after a return creates a new
  // one.
  const { status, isLoaded, position, duration, toggle, slider } = useRecording(
    source,
    article?.title ?? '',
    isFocused,
  );

  const label = isDisabled ? t('Audio player is disabled') : t(LABELS[status]);
  const listen = props.overrideListenAnalyticsName ?? AnalyticsEvents.ARTICLE_LISTEN;
  const pause = props.overridePauseAnalyticsName ?? AnalyticsEvents.ARTICLE_PAUSE;
  // `title` replaces only the words for the paused state.
  const words = {
    playing: t('Now playing'),
    loading: t('Loading'),
    paused: props.title ?? t('Listen to this article'),
  };

  // The analytics name follows the status before the press: from `paused` it is the listen event,
  // otherwise the pause event. `slider` is spread first, so the props written after it win. A
  // duration of 0 gives the slider a range from 0 to 1. With a duration of 65_000 and a position
  // of 5_000 the time shows 01:00, and a position beyond the end shows 00:00 rather than a
  // negative time.
  return (
    <View accessibilityLabel={label} style={styles.container}>
      <TrackedTouchable
        accessibilityHint="Toggle button for audio"
        accessibilityLabel={label}
        analyticsName={status === 'paused' ? listen : pause}
        analyticsParams={generateArticleAnalyticsParams(article)}
        disabled={isDisabled}
        onPress={toggle}
        style={styles.toggle}
        testID={createIdFromPrefix(articleTestIds.TOGGLE_AUDIO_PLAY)}
      >
        <ToggleSign status={status} />
      </TrackedTouchable>
      <View style={styles.sliderSection}>
        <Text style={styles.label}>{words[status]}</Text>
        <Slider
          {...slider}
          accessibilityLabel={t('Place in the recording')}
          aria-valuemax={duration || 1}
          aria-valuenow={position}
          disabled={!isLoaded}
          maximumTrackTintColor={colors.disabled}
          // The slider takes no empty range.
          maximumValue={duration || 1}
          minimumTrackTintColor={colors.disabled}
          minimumValue={0}
          style={styles.slider}
          testID="audioPosition"
          thumbTintColor={colors.primaryDark}
          value={position}
        />
      </View>
      <Text style={styles.time}>{isLoaded ? msToTime(Math.max(0, duration - position)) : ''}</Text>
    </View>
  );
};

/**
 * Has to be rendered inside a navigator's screen, which `useIsFocused` requires. Elsewhere
 * `AudioPlayer` can be used with the focus given by hand, as its tests do.
 */
export const AudioPlayerWithFocus = (props: Omit<AudioPlayerProps, 'isFocused'>) => (
  <AudioPlayer {...props} isFocused={useIsFocused()} />
);
