import { connectionChanged, selectIsConnected, useDispatch, useSelector } from '../../core';
import { SwitchRow } from '../controls';

/** What the app believes, until the device's own connection changes. It cuts no request. */
export const OfflineSwitch = () => {
  const dispatch = useDispatch();
  const isConnected = useSelector(selectIsConnected);
  return (
    <SwitchRow label="Is Online" onValueChange={(value) => dispatch(connectionChanged(value))} value={isConnected} />
  );
};
