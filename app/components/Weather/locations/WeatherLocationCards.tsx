/*
 * Chooses what stands in the place of the list: a loading indicator, a failed list, an empty list,
 * or the cards with an advert among them. The checks run in that order, and each assumes that
 * those before it didn't hold. Two failures are kept apart: the list of places, whose state is
 * read from the store here, and the weather for those places, which comes in as a prop. Each card
 * reports whether it is in view to the parent, which sends the names of the visible ones back down
 * to pause the other skies.
 */
import { Fragment, memo } from 'react';
import { Text, View } from 'react-native';
import { AdManager, AdPageTypes } from '../../../analytics';
import { AdEntry } from '../../../analytics/ui';
import { InView } from '../../../article/html';
import { dispatch, useSelector } from '../../../core';
import { useTranslation } from '../../../i18n';
import { createIdFromPrefix, Icons, useStyle, useTheme, weatherTestIds } from '../../../ui';
import { Icon, KvDataFailedComponent } from '../../../ui/ui';
import { WeatherActions } from '../actions';
import { Picture } from '../Picture';
import { getListRequest } from '../selectors';
import { WeatherActivityIndicator } from '../skies/Skies';
import type { WeatherConditions, WeatherLocationItem } from '../types';
import { CurrentLocationButton } from './buttons';
import { LocationCard } from './LocationCard';
import { CARDS_STYLE } from './style';

/** From this many places on, only the skies of cards that are wholly in view move. */
const MANY = 3;

/**
 * Takes no props, so the memo keeps it from being drawn again each time a card enters or leaves
 * the view.
 */
const WeatherListingAdvert = memo(() => {
  const { adZone, contentUrl } = AdManager.weatherStream;
  // The keywords may be missing; the page type is then the only pair that is sent.
  const { keywords, sizes } = AdManager.weatherAdProps;
  return (
    <AdEntry
      containerCustomStyles={useStyle(CARDS_STYLE).advert}
      contentUrl={contentUrl}
      keywords={[...(keywords ?? []), ['pagetype', AdPageTypes.Category]]}
      sizes={sizes}
      unit={AdManager.resolveAdZone(adZone)}
    />
  );
});

const Failed = () => {
  const styles = useStyle(CARDS_STYLE);
  return (
    <View style={styles.widgetEmptyStateContainer}>
      <Picture source={require('../assets/my_locations_error.png')} style={styles.widgetEmptyStateImage} />
      <Text style={styles.notificationTitle}>{'Crikey, an Error!'.toUpperCase()}</Text>
      <Text style={styles.notificationMessage}>
        There was an error getting your location's data from our server. Please try again later.
      </Text>
    </View>
  );
};

/**
 * Asks for the list of places once more, not for their weather.
 */
const loadList = () => dispatch(WeatherActions.loadWeatherLocationsFromServer());

const Empty = ({ followCurrentLocation }: Pick<CardsProps, 'followCurrentLocation'>) => {
  const styles = useStyle(CARDS_STYLE);
  return (
    <View style={styles.widgetEmptyStateContainer}>
      <Icon color={useTheme().colors.emptyStateText} name={Icons.icon_weather_menu} size={76} />
      <Text style={styles.notificationTitle} testID={createIdFromPrefix(weatherTestIds.NO_WEATHER_TITLE)}>
        {useTranslation('weather').t('No weather location set yet')}
      </Text>
      <View style={styles.buttonWrapper}>
        <CurrentLocationButton followCurrentLocation={followCurrentLocation} />
      </View>
    </View>
  );
};

interface CardsProps {
  myLocations: WeatherLocationItem[];
  myLocationsData: WeatherConditions[];
  /**
   * Tells of the weather request only. A list that couldn't be loaded shows in the store's list
   * request instead.
   */
  myLocationsError: boolean;
  myLocationsLoading: boolean;
  removeLocation: (id: string) => void;
  /** The names of the cards that are wholly in view. */
  activeAnimations: string[];
  followCurrentLocation: () => void;
  updateActiveAnimations: (location: WeatherLocationItem, isInView: boolean) => void;
}

export const WeatherLocationCards = (props: CardsProps) => {
  const { myLocations, myLocationsData } = props;
  const styles = useStyle(CARDS_STYLE);
  // Read before the first return, as a hook must be, though it matters only when there are no
  // places.
  const hasListFailed = useSelector(getListRequest) === 'failed';
  if (props.myLocationsLoading) {
    return (
      <View style={styles.widgetLoadingIndicator}>
        <WeatherActivityIndicator />
      </View>
    );
  }
  // No places can mean that the list never arrived or that the reader has none. Only the first
  // offers a retry; the second offers to add the place where the phone is.
  if (myLocations.length === 0)
    return hasListFailed ? (
      <KvDataFailedComponent onPress={loadList} />
    ) : (
      <Empty followCurrentLocation={props.followCurrentLocation} />
    );

  // What was loaded before stays. A failure stands for the places that have no weather yet.
  const cards = myLocations.map((location) => {
    // Half an answer counts as none: a card needs both the present conditions and the forecasts.
    // The places set the order of the cards, whatever order the weather came in.
    const weather = myLocationsData.find(({ locationId }) => locationId === location.id);
    return { location, weather: weather?.currentConditions && weather.forecasts ? weather : undefined };
  });
  // With three places, weather for two and a failed request, the two cards are drawn and the
  // message follows them. If all three have weather, an error isn't mentioned.
  const failure = props.myLocationsError && cards.some(({ weather }) => !weather) ? <Failed /> : null;
  // Not one card could be drawn, so the message stands alone, without the advert.
  if (failure && !cards.some(({ weather }) => weather)) return failure;
  // The advert follows the first place even while that place has no weather to show. Two places
  // have all their skies moving; with a third, each sky waits until its card is in view.
  return (
    <>
      {cards.map(({ location, weather }, at) => (
        <Fragment key={location.id}>
          {weather ? (
            <InView onChange={(isInView) => props.updateActiveAnimations(location, isInView)}>
              <LocationCard
                location={location}
                paused={!props.activeAnimations.includes(location.name)}
                playAll={myLocations.length < MANY}
                removeLocation={props.removeLocation}
                weather={weather}
              />
            </InView>
          ) : null}
          {at === 0 ? <WeatherListingAdvert /> : null}
        </Fragment>
      ))}
      {failure}
    </>
  );
};
