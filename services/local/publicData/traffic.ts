/*
 * Answers the traffic API with invented incidents on the roads of each province. Two sources are
 * joined: passing incidents, which chance picks per region and half hour, and the closed passes, a
 * fixed list added to the West Coast only. Province requests gather the incidents of their regions
 * through the same function as region requests, so both show the same picture within a period.
 */
import { TrafficApi, type TrafficIncident, type TrafficRegion } from '../../traffic';
import { answer, found } from '../answer';
import { chance } from '../chance';
import { environmentsOf, type Twin } from '../twin';
import { provinces, type Region, type Roads, WEST_COAST } from './roads';

/** The types are the service's own phrases, a blank at the end included. */
// biome-ignore format: a table
const kinds = [
  { type: 'Accident', severity: 'Level 4', text: 'Two vehicles. One lane is open; expect to wait 25 minutes.' },
  { type: 'Roadworks', severity: 'Level 2', text: 'The left lane is closed until 16:00.' },
  { type: 'Stationary Truck', severity: 'Level 3', text: 'A truck has broken down in the slow lane. Recovery is on its way.' },
  { type: 'Congestion - Delays', severity: 'Level 3', text: 'Slow traffic for about four kilometres.' },
  { type: 'Traffic Lights', severity: 'Level 2', text: 'The lights are off. Treat the crossing as a four-way stop.' },
  { type: 'Stationary Bus ', severity: 'Level 2', text: 'A bus stands in the yellow lane. Passengers have been moved.' },
  { type: 'Flooding', severity: 'Level 5', text: 'Water over the road after the storm. Use another way.' },
];

/** The passes that the storm of the news day has closed. */
// biome-ignore format: a table
const passes = [
  { road: 'Skaapnek Pass', type: 'Road Closed', severity: 'Level 4', minutes: 140, camera: '', text: 'Closed because of the wind. Lorries are held at the weighbridge; cars can take the N7.' },
  { road: 'Tolbos Pass', type: 'Rockfalls', severity: 'Level 5', minutes: 12, camera: 'mountain-2', text: 'Closed until noon tomorrow at the earliest. The detour over the N7 adds 140 km.' },
  { road: 'Kraaiberg Pass', type: 'Road Closed', severity: 'Level 4', minutes: 95, camera: 'rain-1', text: 'Closed after a caravan blew over. Gusts of up to 118 km/h.' },
];

/**
 * Without a picture the && hands back the picture value itself, so no address is built for a
 * missing image.
 */
const cameraAt = (site: string, picture: string) => picture && `${site}/pictures/large/${picture}.jpg`;

/**
 * The age is subtracted from the present on each request, so a pass reads as closed 140 minutes
 * ago whenever it is asked for. The ids follow the position in the table.
 */
const closedPasses = (site: string): TrafficIncident[] =>
  passes.map(({ road, type, severity, minutes, camera, text }, index) => ({
    incidentId: `pass-${index}`,
    imageUrl: cameraAt(site, camera),
    incidentType: type,
    town: 'Saldervlei',
    road,
    description: text,
    lastUpdated: new Date(Date.now() - minutes * 60_000).toISOString(),
    severity,
  }));

const HALF_HOUR = 1800_000;

/** Up to three incidents. They stay for half an hour, then the picture changes. The first road has a camera. */
function passingIncidents({ id, name, roads }: Region, site: string): TrafficIncident[] {
  // Number of the current half hour since 1970. It seeds the draws and is part of the incident
  // ids, so a new period also brings new ids.
  const period = Math.floor(Date.now() / HALF_HOUR);
  const next = chance('traffic', id, period);
  // At least one road if there are any: with three roads, a draw of 0.7 gives 1 + 2 = 3. With
  // none, the slice is empty whatever the draw.
  return roads.slice(0, 1 + Math.floor(next() * roads.length)).map((road, index) => {
    const kind = kinds[Math.floor(next() * kinds.length)];
    // The update time counts back 15 to 89 minutes from the start of the period, not from now, so
    // it doesn't move between requests in the same half hour. Each road takes two draws, its kind
    // and then this age.
    return {
      incidentId: `${id}-${period}-${index}`,
      imageUrl: index === 0 ? cameraAt(site, `traffic-${1 + (Number(id) % 2)}`) : '',
      incidentType: kind?.type ?? '',
      town: name,
      road,
      description: kind?.text ?? '',
      lastUpdated: new Date(period * HALF_HOUR - Math.floor(15 + next() * 75) * 60_000).toISOString(),
      severity: kind?.severity ?? '',
    };
  });
}

/**
 * A run of other characters becomes a single underscore: "KwaZulu-Natal" gives
 * topic_traffic_kwazulu_natal. Renaming a region or province therefore changes its topic.
 */
const topicOf = (name: string) => `topic_traffic_${name.toLowerCase().replace(/\W+/g, '_')}`;

/** The app shows "ALL" as the whole province; its id says which. */
const wholeProvince = ({ id, name }: Roads): TrafficRegion => ({
  id: `fake${id}`,
  name: 'ALL',
  pushtopic: topicOf(name),
});

/**
 * The whole province comes first, ahead of its regions.
 */
const regionsOf = (province: Roads): TrafficRegion[] => [
  wholeProvince(province),
  ...province.regions.map(({ id, name }) => ({ id, name, pushtopic: topicOf(name) })),
];

const provinceAt = (id: string) =>
  found(
    provinces.find((province) => province.id === id),
    `The province ${id}`,
  );

export const traffic: Twin = {
  name: 'traffic',
  at: environmentsOf('traffic'),
  routes(app, world) {
    // Reads the site's address at each call, not when the routes are set up. The passes follow the
    // region's own incidents.
    const incidentsIn = (region: Region) => {
      const { site } = world.addresses;
      return [...passingIncidents(region, site), ...(region.id === WEST_COAST ? closedPasses(site) : [])];
    };
    answer(app, TrafficApi, {
      v2TrafficProvincesGet: () => provinces.map(({ id, name }) => ({ province_id: id, province: name })),
      v2TrafficRegionsGet: () => provinces.flatMap(regionsOf),
      v2TrafficRegionsProvinceidGet: (provinceId) => regionsOf(provinceAt(provinceId)),
      // The Western Cape includes the closed passes too, since the West Coast is one of its
      // regions.
      v2TrafficIncidentsProvinceProvinceidGet: (provinceId) => provinceAt(provinceId).regions.flatMap(incidentsIn),
      v2TrafficIncidentsRegionRegionidGet: (regionId) => {
        // Flattened because the request names no province. The ids that wholeProvince makes, such
        // as fake2, match nothing in this list.
        const regions = provinces.flatMap((province) => province.regions);
        return incidentsIn(
          found(
            regions.find(({ id }) => id === regionId),
            `The region ${regionId}`,
          ),
        );
      },
    });
  },
};
