import type { ThumbnailProps } from './thumbnailTypes';

const style = { borderRadius: 2, backgroundColor: '#e2e2e2', objectFit: 'cover' } as const;

/** One plain picture: hundreds of them scroll past. */
export const Thumbnail = ({ uri, size }: ThumbnailProps) => (
  <img alt="" decoding="async" draggable={false} height={size} src={uri} style={style} width={size} />
);
