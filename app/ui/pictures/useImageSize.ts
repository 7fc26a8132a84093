import { useState } from 'react';
import { calcDim, readHeight } from './calcDim';
import { useWindowData } from './useWindowData';

interface SizeLimits {
  width?: number;
  height?: number | string;
  /** The height follows from the width. */
  calculateHeight?: boolean;
}

/** The size of one picture: its caller's limits, and once it is loaded what its own size makes of them. */
export const useImageSize = ({ width = 0, height, calculateHeight }: SizeLimits) => {
  const screenWidth = useWindowData().width;
  const [limits] = useState(() => ({ width, height: readHeight(height) }));
  const [size, setSize] = useState(limits);

  const sizeWithin = (within: typeof limits) => (imageWidth: number, imageHeight: number) => {
    const maxWidth = within.width;
    const maxHeight = within.height;
    const box = calcDim({ imageWidth, imageHeight, maxWidth, maxHeight, calculateHeight, screenWidth });
    setSize({ width: box.imageWidth, height: box.imageHeight });
  };

  return {
    size,
    /** For an SVG, which starts from the limits each time. */
    sizeFromLimits: sizeWithin(limits),
    /** For a bitmap, which keeps a box once it has one. */
    sizeFromBox: sizeWithin(size),
  };
};
