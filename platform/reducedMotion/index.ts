import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Whether the reader asked the system for less motion. */
export const useReducedMotion = () => {
  const [isReduced, setIsReduced] = useState(false);
  useEffect(() => {
    AccessibilityInfo.isReduceMotionEnabled().then(setIsReduced);
    const listener = AccessibilityInfo.addEventListener('reduceMotionChanged', setIsReduced);
    return () => listener.remove();
  }, []);
  return isReduced;
};
