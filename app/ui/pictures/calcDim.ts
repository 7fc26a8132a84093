interface Box {
  imageWidth: number;
  imageHeight: number;
}

interface Limits extends Box {
  maxWidth?: number;
  maxHeight: number;
  /** The height follows from the width. */
  calculateHeight?: boolean;
  screenWidth: number;
}

/** The box for a picture of this natural size within its caller's limits; 0 is no limit. */
export const calcDim = ({
  imageWidth,
  imageHeight,
  maxWidth = 0,
  maxHeight,
  calculateHeight,
  screenWidth,
}: Limits): Box => {
  const hasSize = imageWidth !== 0 && imageHeight !== 0;
  const isFixed = maxWidth !== 0 && maxHeight !== 0;
  if (!hasSize || isFixed) return { imageWidth: maxWidth, imageHeight: maxHeight };

  const ratio = imageWidth / imageHeight;
  if (calculateHeight) {
    const width = Math.min(maxWidth, Math.max(imageWidth, screenWidth));
    return { imageWidth: width, imageHeight: width / ratio };
  }
  const height = Math.min(maxHeight, imageHeight);
  return { imageWidth: height * ratio, imageHeight: height };
};

const HEIGHT_OF_NONSENSE = 20;

/** Heights also arrive as texts, out of an article's markup. */
export const readHeight = (height: number | string = 0) => {
  if (typeof height === 'number') return height;
  const read = Number.parseInt(height, 10);
  if (!Number.isNaN(read)) return read;
  console.error(`Invalid height parameter, ${height}, in KvImage component`);
  return HEIGHT_OF_NONSENSE;
};
