/*
 * Finds the glyph and the ring colour for an incident. The table is written from glyph to phrases,
 * which reads well, and is turned round once at load into a map from phrase to glyph. A lookup
 * needs the exact phrase, with its case and blanks; whatever is unknown gets the glyph for other
 * incidents. The colour has one special severity, and any other text, even a blank one, gets the
 * ordinary colour.
 */
import type { GlyphName } from '../../ui';

/**
 * Gives the bare type and then each detail behind it: `kinds('Weather', 'Ice')` is "Weather" and
 * "Weather - Ice". A blank at the end of a detail is kept.
 */
const kinds = (type: string, ...details: string[]) => [type, ...details.map((detail) => `${type} - ${detail}`)];

/** The service's phrases, letter for letter: four of them end with a blank. */
// biome-ignore format: a table
const typesOf: Partial<Record<GlyphName, string[]>> = {
  icon_traffic_accident: kinds('Accident', '2 lanes blocked', '3 lanes blocked', 'Cleared', 'Jack Knifed Truck',
    'Lost Load', 'Multi Vehicle', 'Onlookers', 'Overturned truck', 'Overturned vehicle', 'Serious'),
  icon_traffic_warning: ['Advance Warning'],
  icon_traffic_burst_mains: ['Burst Water Main'],
  icon_traffic_congestion: [...kinds('Congestion', 'Delays', 'Heavy Delays'), 'Holiday Traffic'],
  icon_traffic_fallen_tree: ['Fallen Tree'],
  icon_traffic_flooding: ['Flooding'],
  icon_traffic_other: ['Incident Cleared', 'Other'],
  icon_sport_main_event: ['Major Event (non sporting)'],
  icon_traffic_mudslide: ['Mudslide'],
  icon_traffic_obstruction: ['Obstruction'],
  icon_traffic_oil_spill: ['Oil Spillage'],
  icon_sport_parade_event: ['Parade Event - Delays possible'],
  icon_traffic_police_check: ['Police Check Point'],
  icon_traffic_potholes: ['Potholes (poor road surface)'],
  icon_traffic_protest: ['Protest March'],
  icon_traffic_road_closed: kinds('Road Closed', 'Ahead', 'Ice', 'Parade', 'Rock falls', 'Snow ', 'Sports Event '),
  icon_traffic_roadworks: kinds('Roadworks', 'Left lane closed', 'Long Term', 'Middle lane closed', 'New road layout',
    'New roadworks layout', 'Off-Peak', 'One lane open', 'Overnight', 'Right lane closed ', 'Stop / Go controls',
    'Three lanes closed', 'Two lanes closed'),
  icon_traffic_rockfall: ['Rockfalls'],
  icon_traffic_sand_carriageway: ['Sand on carriageway'],
  icon_sport_event: kinds('Sports Event', 'Heavy Traffic'),
  icon_traffic_stationary_truck: ['Stationary Bus ', 'Stationary Truck'],
  icon_traffic_stationery_car: ['Stationary Vehicle'],
  icon_traffic_lights: ['Traffic Lights'],
  icon_traffic_car_fire: ['Vehicle Fire', 'Fire'],
  icon_traffic_veld_fire: ['Veld Fire'],
  icon_weather: kinds('Weather', 'Ice', 'Mist', 'Rain', 'Snow (One Lane Open)', 'Snowfall'),
};

/**
 * A map and not a plain object, because a type such as "constructor" would find an inherited
 * member there. A phrase listed under two glyphs would get the later one.
 */
const glyphs = new Map(Object.entries(typesOf).flatMap(([glyph, types]) => types.map((type) => [type, glyph])));

export const glyphOf = (incidentType: string) => glyphs.get(incidentType) ?? 'icon_traffic_other';

/** Amber for the worst alone. */
export const ringColorOf = (severity: string) => (severity === 'Level 5' ? '#f7b500' : '#21418d');
