/*
 * Draws the moving skies behind the weather cards and the details, and the animation shown while
 * loading. Each sky is a still picture with an animation over it, made once by sky() and, apart
 * from the clear ones, kept in a table as a pair of night and day. The two backgrounds put a
 * gradient down first and let Sky choose by theme and time of day. Whether it moves is worked out
 * by each background from its own props and passed down to the animation.
 */
import type { ComponentType } from 'react';
import { Dimensions, View } from 'react-native';
import { Animation, type AnimationData } from '../../../../platform/animation';
import { useTranslation } from '../../../i18n';
import { type SheetEntry, ThemeManager, useStyle } from '../../../ui';
import { Picture } from '../Picture';
import { widget_clear_day, widget_clear_night } from './clear';
import { cloud, fog, loading, rain, snow, wind } from './weathers';

const DAY = require('../assets/widget/gradient_widget_day.png');
const NIGHT = require('../assets/widget/gradient_widget_night.png');
/**
 * Only the clear night has a widget gradient of its own; the clear day shares DAY with the other
 * day skies.
 */
const CLEAR_NIGHT = require('../assets/widget/gradient_widget_night_clear.png');
const DETAILS_DAY = require('../assets/details/weather_details_gradient_day.png');
const DETAILS_NIGHT = require('../assets/details/weather_details_gradient_night.png');

const full: SheetEntry = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' };
const { width } = Dimensions.get('window');

const ANIMATION_STYLE = ThemeManager.defineComponent('weatherBackgroundAnimations', { full });
const DETAILS_STYLE = ThemeManager.defineComponent('weatherDetailsBackground', { full });
/**
 * The window is measured once, when the module loads, so the minimums do the later fitting. With a
 * window 390 wide the box is 390 by 390; behind a card 800 wide and 200 high it becomes 800 by
 * 390, since a minimum wins over a smaller set size.
 */
const WIDGET_STYLE = ThemeManager.defineComponent('weatherWidgetBackground', {
  // A card outgrows the square when the phone is turned, or the text is large.
  full: { ...full, width, height: width, minWidth: '100%', minHeight: '100%' },
});

interface SkyProps {
  /** Stands on its first frame. */
  paused: boolean;
}

interface BaseProps extends SkyProps {
  imageSource: number;
  animationSource: AnimationData;
}

const WeatherAnimationBase = ({ paused, imageSource, animationSource }: BaseProps) => {
  const styles = useStyle(ANIMATION_STYLE);
  return (
    <>
      <Picture source={imageSource} style={styles.full} />
      <Animation isCovering isPaused={paused} source={animationSource} style={styles.full} />
    </>
  );
};

/**
 * Must be called outside rendering, as it is below: each call makes a new component type, and
 * React would unmount the old animation and mount a new one.
 */
const sky = (imageSource: number, animationSource: AnimationData) => (props: SkyProps) => (
  <WeatherAnimationBase {...props} animationSource={animationSource} imageSource={imageSource} />
);

const [NightClear, DayClear] = [sky(CLEAR_NIGHT, widget_clear_night), sky(DAY, widget_clear_day)];
const [NightWindy, DayWindy] = [sky(NIGHT, wind), sky(DAY, wind)];
const [NightCloudy, DayCloudy] = [sky(NIGHT, cloud), sky(DAY, cloud)];
const [NightRainy, DayRainy] = [sky(NIGHT, rain), sky(DAY, rain)];
/**
 * Stormy and rainy are the same components, so going from one to the other doesn't mount the rain
 * anew.
 */
const [NightStormy, DayStormy] = [NightRainy, DayRainy];
const [NightFoggy, DayFoggy] = [sky(NIGHT, fog), sky(DAY, fog)];
const [NightSnowy, DaySnowy] = [sky(NIGHT, snow), sky(DAY, snow)];

const skies = new Map<string, [night: ComponentType<SkyProps>, day: ComponentType<SkyProps>]>([
  ['windy', [NightWindy, DayWindy]],
  ['cloudy', [NightCloudy, DayCloudy]],
  ['rainy', [NightRainy, DayRainy]],
  ['stormy', [NightStormy, DayStormy]],
  ['foggy', [NightFoggy, DayFoggy]],
  ['snowy', [NightSnowy, DaySnowy]],
]);

interface BackgroundProps {
  isNight: boolean;
  /** One that has no sky of its own is clear. */
  theme: string;
}

const Sky = ({ isNight, theme, paused }: BackgroundProps & SkyProps) => {
  const [Night, Day] = skies.get(theme) ?? [NightClear, DayClear];
  return isNight ? <Night paused={paused} /> : <Day paused={paused} />;
};

/** Behind a card, which cuts it to its size. */
export const WeatherWidgetBackground = (props: BackgroundProps & SkyProps & { playAll: boolean }) => (
  <View style={useStyle(WIDGET_STYLE).full}>
    <Picture source={props.isNight ? NIGHT : DAY} style={useStyle(ANIMATION_STYLE).full} />
    <Sky isNight={props.isNight} paused={props.paused && !props.playAll} theme={props.theme} />
  </View>
);

/**
 * The gradient comes first so that the sky lies over it. Here the caller says when to move, where
 * the widget's caller says when to stand still.
 */
export const WeatherDetailsBackground = ({ isNight, theme, animate }: BackgroundProps & { animate: boolean }) => {
  const styles = useStyle(DETAILS_STYLE);
  return (
    <View style={styles.full}>
      <Picture source={isNight ? DETAILS_NIGHT : DETAILS_DAY} style={styles.full} />
      <Sky isNight={isNight} paused={!animate} theme={theme} />
    </View>
  );
};

export const WeatherActivityIndicator = () => (
  <View accessibilityLabel={useTranslation('components').t('Loading…')} accessibilityRole="progressbar">
    <Animation source={loading} style={{ width: 128, height: 128 }} />
  </View>
);
