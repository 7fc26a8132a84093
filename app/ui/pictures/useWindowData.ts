import { useMemo } from 'react';
import { useWindowDimensions } from 'react-native';

/** The window's size as it is now, and what screens work out of it. */
export const useWindowData = () => {
  const dimensions = useWindowDimensions();
  return useMemo(() => {
    const { width, height } = dimensions;
    return {
      ...dimensions,
      isLandscape: width > height,
      portraitWidth: Math.min(width, height),
      widthStyle: { width },
    };
  }, [dimensions]);
};
