import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { navToMainApp } from '../../navToMainApp';

/** The navigator follows the phone's back key by itself; this is for where it has no step left. */
export const useBackKeys = () => {
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', navToMainApp);
    return () => subscription.remove();
  }, []);
};
