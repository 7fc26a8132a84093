/*
 * Keeps three lists for the signed-in reader: weather places, traffic areas and bookmarks. Each
 * handler gets the Reader from signedIn and puts a new array in place of the old one, built by
 * added, without or a map. An id stays unique because saving an entry first drops the one it
 * matches. Weather and traffic refuse to delete or prefer an id that isn't there, while bookmarks
 * let a needless deletion pass.
 */
import type { FastifyInstance } from 'fastify';
import Type from 'typebox';
import { BookmarksApi, TrafficApi, WeatherApi } from '../../profile';
import { answer, refuse } from '../answer';
import type { World } from '../twin';
import { readersIn } from './signedIn';

/**
 * Weather places and bookmarks may come with an id as text or as a number, which is why their
 * handlers turn ids into text before comparing them with a path. Empty text doesn't fit.
 */
const Id = Type.Union([Type.String({ minLength: 1 }), Type.Number()]);

/**
 * Saves or replaces: with places 12 and 3 in the list, saving 12 again gives 3, 12. The new entry
 * goes to the end and nothing of the old one is merged into it.
 */
const added = <Entry>(list: Entry[], entry: Entry, isSame: (other: Entry) => boolean) => [
  ...list.filter((other) => !isSame(other)),
  entry,
];

function without<Entry>(list: Entry[], isIt: (entry: Entry) => boolean) {
  // Refuses before the caller assigns anything, so the reader's list stays whole after a 404.
  if (!list.some(isIt)) refuse(404, 'There is no such entry');
  return list.filter((entry) => !isIt(entry));
}

const done = { success: true };

/** What signed-in readers save: weather places, traffic areas, bookmarks. */
export function savedRoutes(app: FastifyInstance, world: World) {
  const { signedIn } = readersIn(world);

  answer(
    app,
    WeatherApi,
    {
      v1WeatherGet: (reply) => signedIn(reply).weather,
      v1WeatherPost: (place, reply) => {
        const reader = signedIn(reply);
        // Both ids become text, so 12 and '12' count as the same place and the later one wins.
        reader.weather = added(
          reader.weather,
          place,
          ({ locationId }) => String(locationId) === String(place.locationId),
        );
        return done;
      },
      v1WeatherLocationIdDelete: (id, reply) => {
        const reader = signedIn(reply);
        reader.weather = without(reader.weather, ({ locationId }) => String(locationId) === id);
        return done;
      },
      v1WeatherSetprimaryLocationIdPost: (id, reply) => {
        const reader = signedIn(reply);
        // The result is dropped on purpose; the call is here for its 404. Without it, an unknown
        // id would go on to the next step and leave no place primary.
        without(reader.weather, ({ locationId }) => String(locationId) === id);
        // Sets the flag on every place, so the former primary loses it. Choosing 3 among 12 and 3
        // gives false for 12 and true for 3.
        reader.weather = reader.weather.map((place) => ({ ...place, primary: String(place.locationId) === id }));
        return done;
      },
    },
    {
      v1WeatherPost: Type.Object(
        { locationId: Id, locationName: Type.String(), primary: Type.Optional(Type.Boolean()) },
        { additionalProperties: false },
      ),
    },
  );

  answer(
    app,
    TrafficApi,
    {
      v1TrafficGet: (reply) => signedIn(reply).traffic,
      v1TrafficPost: (area, reply) => {
        const reader = signedIn(reply);
        // The schema allows only text as a regionId, so it is compared as it is.
        reader.traffic = added(reader.traffic, area, ({ regionId }) => regionId === area.regionId);
        return done;
      },
      v1TrafficRegionIdDelete: (id, reply) => {
        const reader = signedIn(reply);
        reader.traffic = without(reader.traffic, ({ regionId }) => regionId === id);
        return done;
      },
      v1TrafficSetprimaryRegionIdPost: (id, reply) => {
        const reader = signedIn(reply);
        // Again only for the 404, before the flags of all areas are rewritten.
        without(reader.traffic, ({ regionId }) => regionId === id);
        reader.traffic = reader.traffic.map((area) => ({ ...area, primary: area.regionId === id }));
        return done;
      },
    },
    {
      v1TrafficPost: Type.Object(
        {
          regionId: Type.String({ minLength: 1 }),
          regionName: Type.String(),
          sendAlerts: Type.Boolean(),
          primary: Type.Boolean(),
        },
        { additionalProperties: false },
      ),
    },
  );

  answer(
    app,
    BookmarksApi,
    {
      v1BookmarksGet: (reply) => signedIn(reply).bookmarks,
      v1BookmarksPost: (bookmark, reply) => {
        const reader = signedIn(reply);
        reader.bookmarks = added(reader.bookmarks, bookmark, ({ articleid }) => articleid === bookmark.articleid);
        return done;
      },
      v1BookmarksArticleIdDelete: (id, reply) => {
        const reader = signedIn(reply);
        // The id in the path is text, while a saved articleid may be a number. An id that isn't
        // there leaves the list as it was and still counts as done, so a repeated deletion
        // succeeds.
        reader.bookmarks = reader.bookmarks.filter(({ articleid }) => String(articleid) !== id);
        return done;
      },
    },
    {
      v1BookmarksPost: Type.Object(
        { articleid: Id, title: Type.String(), timestamp: Type.Integer() },
        { additionalProperties: false },
      ),
    },
  );
}
