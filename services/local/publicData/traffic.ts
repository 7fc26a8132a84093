import { TrafficApi, type TrafficIncident, type TrafficRegion } from '../../traffic';
import { answer, found } from '../answer';
import { chance } from '../chance';
import { environmentsOf, type Twin } from '../twin';
import { provinces, type Region, type Roads } from './roads';

// biome-ignore format: a table
const kinds = [
  { type: 'Accident', severity: 'Level 4', text: 'Two vehicles. One lane is open; expect to wait 25 minutes.' },
  { type: 'Roadworks', severity: 'Level 2', text: 'The left lane is closed until 16:00.' },
  { type: 'Stationary Truck', severity: 'Level 3', text: 'A truck has broken down in the slow lane. Recovery is on its way.' },
  { type: 'Heavy Traffic', severity: 'Level 3', text: 'Slow traffic for about four kilometres.' },
  { type: 'Traffic Lights Out', severity: 'Level 2', text: 'The lights are off. Treat the crossing as a four-way stop.' },
  { type: 'Stationary Bus', severity: 'Level 2', text: 'A bus stands in the yellow lane. Passengers have been moved.' },
  { type: 'Flooding', severity: 'Level 5', text: 'Water over the road after the storm. Use another way.' },
];

const HALF_HOUR = 1800_000;

/** Up to three incidents. They stay for half an hour, then the picture changes. */
function incidentsIn({ id, name, roads }: Region): TrafficIncident[] {
  const period = Math.floor(Date.now() / HALF_HOUR);
  const next = chance('traffic', id, period);
  return roads.slice(0, 1 + Math.floor(next() * roads.length)).map((road, index) => {
    const kind = kinds[Math.floor(next() * kinds.length)];
    return {
      incidentId: `${id}-${period}-${index}`,
      imageUrl: '',
      incidentType: kind?.type ?? '',
      town: name,
      road,
      description: kind?.text ?? '',
      lastUpdated: new Date(period * HALF_HOUR - Math.floor(next() * 90) * 60_000).toISOString(),
      severity: kind?.severity ?? '',
    };
  });
}

const topicOf = (name: string) => `topic_traffic_${name.toLowerCase().replace(/\W+/g, '_')}`;

/** The app shows "ALL" as the whole province; its id says which. */
const wholeProvince = ({ id, name }: Roads): TrafficRegion => ({
  id: `fake${id}`,
  name: 'ALL',
  pushtopic: topicOf(name),
});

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
  routes(app) {
    answer(app, TrafficApi, {
      v2TrafficProvincesGet: () => provinces.map(({ id, name }) => ({ province_id: id, province: name })),
      v2TrafficRegionsGet: () => provinces.flatMap(regionsOf),
      v2TrafficRegionsProvinceidGet: (provinceId) => regionsOf(provinceAt(provinceId)),
      v2TrafficIncidentsProvinceProvinceidGet: (provinceId) => provinceAt(provinceId).regions.flatMap(incidentsIn),
      v2TrafficIncidentsRegionRegionidGet: (regionId) => {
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
