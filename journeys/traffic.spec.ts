/*
 * Follows a subscriber through the traffic page: one area is removed, another is saved, its alerts
 * are switched on, and a camera picture, a failed refresh and the news come after that. Beside the
 * screen, the test watches the tags of the registered device, which show whether a change of
 * alerts has reached the push service.
 */
import { expect, test } from './journey';
import { atRest, back, cards, drag, inReach, words } from './reading';

test('a reader saves the area of the storm, looks through a camera, switches its alerts and reads the news', async ({
  open,
  page,
  services,
  picture,
}) => {
  const button = (name: string) => inReach(page.getByRole('button', { name }));
  // Asked anew at each poll. Before a device has registered the list is empty and the result
  // undefined, which the polling simply tries again.
  const tags = async () => (await (await fetch(`${services.control}/push/devices`)).json())[0]?.tags;
  await open({ as: 'subscriber', link: '/profile/traffic' });
  await expect.poll(tags).toMatchObject({ topic_traffic_cape_town: 1 });

  await button('remove Cape Town').click();
  await expect(words(page, 'You have not set up your traffic incidents yet')).toBeVisible();
  // Removing an area sets its tag to 0 and doesn't merely hide the area on the page.
  await expect.poll(tags).toMatchObject({ topic_traffic_cape_town: 0 });
  await picture('traffic-empty');

  await button('Select a location').click();
  await button('Select a province').click();
  await button('Western Cape').click();
  await button('Select an area').click();
  await atRest(button('Boland'));
  await picture('traffic-form');
  await button('West Coast').click();
  await button('Save location').click();
  // A press that the leaving form catches is tried again after a scroll, and only a list at its top can be pulled.
  await expect(page.getByText('Save location')).toHaveCount(0);
  const incidents = inReach(page.getByTestId(/trafficIncidentCard$/));
  await expect(incidents.first()).toContainText('Tolbos Pass');

  // Saving an area doesn't switch on its alerts: the tag starts at 0, and only the switch takes it
  // to 1.
  await expect.poll(tags).toMatchObject({ topic_traffic_west_coast: 0 });
  await page.getByRole('switch', { name: /West Coast/ }).click();
  await expect.poll(tags).toMatchObject({ topic_traffic_west_coast: 1 });
  await picture('traffic-incidents');

  await button('Live images').first().click();
  const camera = inReach(page.getByRole('img', { name: 'Live images' }));
  // The natural width is 0 until the browser has the picture, so this tells a loaded image from an
  // empty frame.
  await expect.poll(() => camera.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
  await atRest(camera);
  await picture('traffic-camera');
  await back(page);

  await atRest(incidents.first());
  // Lasts for one request: the first pull shows the error, and the second, with the same movement
  // of 250 pixels downwards, brings the incidents back.
  await services.fault({ operation: 'v2TrafficIncidentsRegionRegionidGet', status: 500, times: 1 });
  await drag(page, [200, 250], [200, 500]);
  await expect(words(page, 'An error occurred, try again later')).toBeVisible();
  await drag(page, [200, 250], [200, 500]);
  await expect(incidents.first()).toContainText('Tolbos Pass');

  await page.getByRole('tab', { name: 'NEWS' }).click();
  await expect(cards(page).first()).toBeVisible();
  await picture('traffic-news');
});
