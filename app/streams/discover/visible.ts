import { hasScreen } from '../../navigation';
import { features } from './features';
import type { DiscoverSectionItemModel, DiscoverSectionModel } from './layout';

const isDrawn = (item: DiscoverSectionItemModel | undefined, isBuilt: typeof hasScreen) => {
  if (!item) return false;
  if (item.type === 'empty') return true;
  if (!item.data) return false;
  const feature = item.type === 'feature' ? features[item.data.value] : undefined;
  return !feature || isBuilt(feature.screen);
};

/** The id of the section whose tiles come from the experts' service, not from the layout. */
export const EXPERTS = 'Experts';

/** What can be drawn of a configured layout. A feature whose screen the app lacks has no tile, and leaves no gap. */
export const visibleSections = (layout: DiscoverSectionModel[] | undefined, isBuilt = hasScreen) =>
  (Array.isArray(layout) ? layout : []).flatMap((section) => {
    if (!section?.title) return [];
    if (section.id === EXPERTS) return [{ ...section, items: [] }];
    if (!Array.isArray(section.items)) return [];
    const items = section.items.filter((item) => isDrawn(item, isBuilt));
    return items.some(({ type }) => type !== 'empty') ? [{ ...section, items }] : [];
  });
