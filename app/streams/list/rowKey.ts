import { type StreamItem, WidgetType } from '../types';

/**
 * What tells a row from its neighbours. Adverts repeat their key down the list, so their place belongs to it; the
 * advert's slot listens for its visibility under this same id.
 */
export const rowKey = (item: StreamItem, index: number): string =>
  item.type === WidgetType.AD ? `${item.key}-${item.unit}-${index}` : item.key;
