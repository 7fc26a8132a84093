import type { SyntheticEvent } from 'react';
import type { ThumbnailProps } from './thumbnailTypes';

const style = { borderRadius: 2, backgroundColor: '#e2e2e2', objectFit: 'cover' } as const;

const EMPTY_PICTURE = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

/** In place of the browser's sign for a broken picture. What failed offline comes with the connection. */
const leaveGrey = ({ currentTarget: picture }: SyntheticEvent<HTMLImageElement>) => {
  const { src } = picture;
  picture.src = EMPTY_PICTURE;
  const askAgain = () => {
    if (picture.isConnected) picture.src = src;
  };
  if (!navigator.onLine) addEventListener('online', askAgain, { once: true });
};

/** One plain picture: hundreds of them scroll past. */
export const Thumbnail = ({ uri, size }: ThumbnailProps) => (
  <img
    alt=""
    decoding="async"
    draggable={false}
    height={size}
    onError={leaveGrey}
    src={uri}
    style={style}
    width={size}
  />
);
