const dispatch = (phone, action) => phone.exported('dispatch')(action);

export default [
  {
    route: 'Alerts',
    tap: 'toggle Lifestyle',
    errand: async (phone) => {
      const isTagged = async () =>
        (await (await fetch(`${phone.control}/push/devices`)).json()).some(
          ({ tags }) => tags.topic_zentora_entertainment,
        );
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
];
