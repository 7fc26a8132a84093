/**
 * Adds a place on two screens: the reader's own location for the weather, and a province and area
 * for the traffic.
 */
export default [
  {
    route: 'Weather',
    tap: 'Add your current location',
    errand: async (phone) => {
      await phone.tap('Weather Cape Town');
      await phone.see('CHANCE OF RAIN');
      await phone.tap('5 DAYS');
      await phone.see('Sunrise / Sunset');
    },
  },
  {
    as: 'subscriber',
    route: 'Traffic',
    tap: 'Live images',
    see: 'Traffic Incidents',
    errand: async (phone) => {
      await phone.back();
      // Each tap opens what the next one needs, so the order must stay: first the province, then
      // the area within it.
      for (const words of ['Add new location', 'Select a province', 'Northern Cape', 'Select an area', 'Kalahari'])
        await phone.tap(words);
      await phone.tap('Save location');
      // The new place has no incidents, and the screen must say so.
      await phone.see('Currently no traffic incidents in this area');
    },
  },
];
