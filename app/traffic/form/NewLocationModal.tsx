/*
 * Wraps the area form in a modal, feeding it the provinces from the store and turning a saved
 * location into an update action.
 */
import { AnalyticsEvents } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { dismissModal, RouteNames } from '../../navigation';
import { OrvoModal } from '../../ui/ui';
import { TrafficActions } from '../actions';
import { getProvinces } from '../selectors';
import { TrafficForm } from './TrafficForm';

/**
 * The form calls this before it hands over the location, so the dialog closes without waiting for
 * the server's answer.
 */
const closeModal = () => dismissModal(RouteNames.TrafficAddNewLocation);

/** The dialog in which an area is added. */
export const NewLocationModal = () => {
  const dispatch = useDispatch();
  return (
    <OrvoModal analyticsCloseEvent={AnalyticsEvents.TRAFFIC_NEW_LOCATION_CANCEL} isSmallCloseButton>
      <TrafficForm
        onSave={closeModal}
        provinces={useSelector(getProvinces)}
        updateLocation={(location) => dispatch(TrafficActions.updateLocation(location))}
      />
    </OrvoModal>
  );
};
