/**
 * Follows a choice of topic and a pushed message between the app and the push service. App actions
 * go through the exported dispatch, while the other two helpers read the devices from the control
 * address and send messages through it.
 */
const dispatch = (phone, action) => phone.exported('dispatch')(action);
const devices = async ({ control }) => (await fetch(`${control}/push/devices`)).json();
const push = ({ control }, message) =>
  fetch(`${control}/push`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(message),
  });

export default [
  {
    route: 'Alerts',
    tap: 'toggle Lifestyle',
    errand: async (phone) => {
      // The choice counts once a device at the service carries the topic's tag, so a switch that
      // has changed on the screen alone does not pass.
      const isTagged = async () => (await devices(phone)).some(({ tags }) => tags.topic_zentora_entertainment);
      await phone.until(isTagged, 'The push service did not learn of the choice.');
      await phone.back();

      const [notice] = phone.exported('configGet')().infoModals;
      dispatch(phone, phone.exported('InfoModalActions').selectInfoModalSuccessAction(notice));
      await phone.tap('Got it');
      await phone.gone('Got it');

      await phone.tap('Water bill passes');
      await phone.scrollTo('Paid content');
    },
  },
  {
    as: 'subscriber',
    errand: async (phone) => {
      // iOS asks only when the reader presses My Alerts.
      dispatch(phone, phone.exported('acceptProfileNotificationPermissionAction')());
      const isListening = async () => (await devices(phone)).some((device) => device.isListening);
      // Messages reach only a registered device, so nothing is pushed before one is listening.
      await phone.until(isListening, 'The device did not register.');
      await push(phone, { title: 'Good morning' });
      // Of the two messages this one carries a notificationType. It is opened by its title, and
      // must lead to the traffic screen with its saved place.
      await push(phone, { title: 'Tolbos Pass is closed', userdata: { notificationType: 'Traffic' } });
      await phone.openNotification('Tolbos Pass is closed');
      await phone.see('remove Cape Town');
    },
  },
];
