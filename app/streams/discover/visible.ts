import type { DiscoverSectionItemModel, DiscoverSectionModel } from './layout';

const isDrawn = (item?: DiscoverSectionItemModel) => item?.type === 'empty' || Boolean(item?.data);

/** The id of the section whose tiles come from the experts' service, not from the layout. */
export const EXPERTS = 'Experts';

/** What can be drawn of a configured layout. */
export const visibleSections = (layout: DiscoverSectionModel[] | undefined) =>
  (Array.isArray(layout) ? layout : []).flatMap((section) => {
    if (!section?.title) return [];
    if (section.id === EXPERTS) return [{ ...section, items: [] }];
    if (!Array.isArray(section.items)) return [];
    const items = section.items.filter(isDrawn);
    return items.some(({ type }) => type !== 'empty') ? [{ ...section, items }] : [];
  });
