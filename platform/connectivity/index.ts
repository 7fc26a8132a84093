import NetInfo from '@react-native-community/netinfo';

/** Whether the internet can be reached now. A phone that can't tell is taken to be connected. */
export const checkConnection = async (): Promise<boolean> => {
  const { isConnected, isInternetReachable } = await NetInfo.fetch();
  return isConnected !== false && isInternetReachable !== false;
};

/** Calls back whenever the device itself notices a change; gives the function that ends it. */
export const onConnectionChange = (tell: (isConnected: boolean) => void): (() => void) =>
  NetInfo.addEventListener(({ isConnected, isInternetReachable }) => {
    tell(isConnected !== false && isInternetReachable !== false);
  });
