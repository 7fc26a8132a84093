export const checkConnection = async (): Promise<boolean> => navigator.onLine;

export const onConnectionChange = (tell: (isConnected: boolean) => void): (() => void) => {
  const report = () => tell(navigator.onLine);
  addEventListener('online', report);
  addEventListener('offline', report);
  return () => {
    removeEventListener('online', report);
    removeEventListener('offline', report);
  };
};
