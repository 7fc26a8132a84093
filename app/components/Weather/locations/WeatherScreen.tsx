/*
 * Puts the screen of saved places together: an optional sticky advert on top, the scrolling cards,
 * and a button for adding a place at the foot. The container joins the saved places with the
 * weather from the store and passes both to the inner view, which keeps only passing state of its
 * own: whether the phone is being located, whether weather was asked for, and which cards are in
 * view. On mount the inner view asks for data, and until that has happened it counts as busy,
 * which hides the hint and the foot button and shows the loading indicator.
 */
import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { AdManager } from '../../../analytics';
import { AdContext, StreamAd } from '../../../analytics/ui';
import { dispatch, getState, useSelector } from '../../../core';
import { useIsFeatureGated } from '../../../core/config';
import { useTranslation } from '../../../i18n';
import { navigateTo, RouteActions } from '../../../navigation';
import { useStyle } from '../../../ui';
import { ThemedSafeAreaView } from '../../../ui/ui';
import { WeatherActions } from '../actions';
import { mayAddLocation, openAuthDialog } from '../locationLimit';
import { getListRequest, getWeatherData } from '../selectors';
import type { WeatherConditions, WeatherLocationItem } from '../types';
import { type LocationChanges, useSavedLocations } from '../useSavedLocations';
import { WeatherAddLocationButton } from './buttons';
import { getCurrentLocation } from './currentLocation';
import { SCREEN_STYLE } from './style';
import { WeatherLocationCards } from './WeatherLocationCards';

interface MyLocationsProps extends LocationChanges {
  myLocations: WeatherLocationItem[];
  myLocationsData: WeatherConditions[];
  myLocationsLoading: boolean;
  myLocationsError: boolean;
  loadWeatherData: () => void;
}

/**
 * The limit is checked when the button is pressed, so a reader who has signed in or removed a
 * place since the last drawing gets the right answer.
 */
const addLocationPress = () =>
  mayAddLocation() ? navigateTo(RouteActions.WeatherAddLocationFromWeather()) : openAuthDialog();

const MyLocations = (props: MyLocationsProps) => {
  const { myLocations, loadWeatherData } = props;
  const styles = useStyle(SCREEN_STYLE);
  const { t } = useTranslation('weather');
  const [isLocating, setIsLocating] = useState(false);
  const [activeAnimations, setActiveAnimations] = useState<string[]>([]);
  // Cards drawn before the request would be thrown away a frame later.
  const [hasAsked, setHasAsked] = useState(false);
  // Any one of three reasons is enough: the phone is being located, the store is loading, or the
  // effect below hasn't run yet.
  const isBusy = isLocating || props.myLocationsLoading || !hasAsked;

  // The request goes out first and the flag follows, so no card is drawn ahead of the request. The
  // function has to keep its identity between renders, or the effect would ask again each time; it
  // is therefore defined at module level.
  useEffect(() => {
    loadWeatherData();
    setHasAsked(true);
  }, [loadWeatherData]);

  // A failure to find the place comes back as undefined, with the reader already told, so the busy
  // state ends in that case too. The place is added before it ends.
  const followCurrentLocation = async () => {
    setIsLocating(true);
    const found = await getCurrentLocation();
    if (found) props.addToMyLocations(found.id, found.name);
    setIsLocating(false);
  };

  // Works on the latest names, not those of this render, since several cards can report before the
  // next drawing.
  const updateActiveAnimations = ({ name }: WeatherLocationItem, isInView: boolean) =>
    setActiveAnimations((names) => {
      // Nothing changed, so the same array is returned and React can skip the update. It also
      // keeps a name from being listed twice: with ["Perth"], another report of Perth in view
      // changes nothing, and one out of view gives [].
      if (names.includes(name) === isInView) return names;
      return isInView ? [...names, name] : names.filter((other) => other !== name);
    });

  return (
    <ThemedSafeAreaView style={styles.safeView}>
      <ScrollView contentContainerStyle={styles.scrollViewContent} style={styles.scrollView}>
        {!isBusy && myLocations.length > 0 ? <Text style={styles.text}>{t('Tap location to view more')}</Text> : null}
        <WeatherLocationCards
          activeAnimations={activeAnimations}
          followCurrentLocation={followCurrentLocation}
          myLocations={myLocations}
          myLocationsData={props.myLocationsData}
          myLocationsError={props.myLocationsError}
          myLocationsLoading={isBusy}
          removeLocation={props.removeFromMyLocations}
          updateActiveAnimations={updateActiveAnimations}
        />
      </ScrollView>
      {isBusy ? null : (
        <View style={styles.addLocationContainer}>
          <WeatherAddLocationButton locations={myLocations} onPress={addLocationPress} />
        </View>
      )}
    </ThemedSafeAreaView>
  );
};

/**
 * A list that failed earlier gets another try when the screen opens; otherwise only the weather is
 * asked for.
 */
const loadWeatherData = () => {
  if (getListRequest(getState()) === 'failed') dispatch(WeatherActions.loadWeatherLocationsFromServer());
  dispatch(WeatherActions.weatherDataRequested());
};

const MyLocationsContainer = () => {
  const { data, loading, error } = useSelector(getWeatherData);
  const saved = useSavedLocations();
  // A running list request holds the screen back only while there is nothing to show. Places
  // already saved are drawn meanwhile.
  const isListAwaited = useSelector(getListRequest) === 'running' && saved.myLocations.length === 0;
  return (
    <MyLocations
      {...saved}
      loadWeatherData={loadWeatherData}
      myLocationsData={data}
      myLocationsError={Boolean(error)}
      myLocationsLoading={loading || isListAwaited}
    />
  );
};

/**
 * One object for all renders: a new one each time would make everything that reads the context
 * draw again.
 */
const advertsOn = { disabled: false };

/** My Weather: a card for each saved place. */
export const WeatherScreen = () => {
  const animate = useIsFeatureGated('stickyAnimationEnabled');
  // The empty texts give the advert all three fields, even where the configured stream is missing
  // or leaves some out.
  const stream = { url: '', adZone: '', contentUrl: '', ...AdManager.weatherStream };
  return (
    <View style={{ flex: 1 }}>
      {AdManager.stickyDisabled ? null : (
        <AdContext value={advertsOn}>
          <StreamAd {...AdManager.stickyBannerProps} animate={animate} stream={stream} />
        </AdContext>
      )}
      <MyLocationsContainer />
    </View>
  );
};
