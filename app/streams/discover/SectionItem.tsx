/*
 * Turns an item of the layout into its tile and settles what a press does: open a site or
 * category, run a feature's action or follow a link. SectionItemFactory chooses by the item's
 * type, and the kinds that can be pressed end in SectionItemBase, which collects the picture, name
 * and analytics for the tile.
 */
import { useContext } from 'react';
import { View } from 'react-native';
import { DiscoverContext } from './features';
import type { DiscoverSectionItemModel, DiscoverSectionModel } from './layout';
import { openLink } from './openLink';
import { ImageTextTile, TILE_MARGIN } from './Tile';
import { eventOf, getEllipsisTypeForSiteOrCategory, imageOf, nameOf, onPressForSiteOrCategory } from './tileRules';

interface SectionItemProps {
  item: DiscoverSectionItemModel;
  section: DiscoverSectionModel;
}

const SectionItemBase = (props: SectionItemProps & { press: () => void }) => {
  const { item, section, press } = props;
  // Sites and categories alone get the second button, as the other kinds have no sections below
  // them to list.
  const isInTree = item.type === 'site' || item.type === 'category';
  return (
    <ImageTextTile
      {...eventOf(item, section)}
      ellipsis={isInTree ? getEllipsisTypeForSiteOrCategory(item) : undefined}
      image={imageOf(item)}
      item={item}
      name={nameOf(item)}
      press={press}
      tileKey={`${section.id}-${item.id}`}
    />
  );
};

/**
 * A component of its own because it reads a context, and a hook can't be called in just one branch
 * of the switch. Where no action has the item's name, the press does nothing.
 */
const SectionItemFeature = (props: SectionItemProps) => {
  const { featureActions } = useContext(DiscoverContext);
  return <SectionItemBase {...props} press={() => featureActions[props.item.data?.value ?? '']?.()} />;
};

/** The tile of an item, by its kind; a kind that this app doesn't know draws nothing. */
export const SectionItemFactory = (props: SectionItemProps) => {
  const { item } = props;
  switch (item.type) {
    case 'site':
    case 'category':
      return <SectionItemBase {...props} press={() => onPressForSiteOrCategory(item)} />;
    case 'feature':
      return <SectionItemFeature {...props} />;
    case 'link':
      // A link without data still has its tile, but a press on it does nothing.
      return <SectionItemBase {...props} press={() => item.data && openLink(item.data)} />;
    case 'empty':
      // A gap in the grid: it has the margin of a tile but no content.
      return <View style={{ margin: TILE_MARGIN }} />;
    default:
      return null;
  }
};
