/*
 * Registers the styles of the gallery once, when the module loads, and gives them to its
 * components through a hook. Many entries are meant to be combined, such as an arrow with its
 * centring and its side.
 */
import { Themed, ThemeManager, useStyle } from '../../../ui';

const { Colors, FontSizes, FontStyles } = Themed;
/**
 * Lets the picture show through the arrows.
 */
const SHADE = 'rgba(40,40,40,0.6)';

/**
 * An arrow's negative top margin is half its height, so its top value marks its middle; change
 * both together. Counter and bar have no top here, because their users add it. In a slide lower
 * than the highest one, the caption grows to fill the rest.
 */
const STYLE = ThemeManager.defineComponent('Gallery', {
  inline: { marginBottom: 24 },
  modal: { flex: 1, justifyContent: 'center', backgroundColor: '#212121' },
  counter: { position: 'absolute', left: 20, zIndex: 10 },
  counterText: { ...FontStyles.bold, fontSize: FontSizes.menu, color: Colors.textLight },
  arrow: { position: 'absolute', top: '50%', marginTop: -25, width: 40, height: 50, backgroundColor: SHADE },
  centred: { alignItems: 'center', justifyContent: 'center' },
  next: { right: 0 },
  previous: { left: 0 },

  slide: { flex: 1, backgroundColor: Colors.backgroundDark },
  picture: { alignItems: 'center', justifyContent: 'center' },
  expand: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 40,
    height: 40,
    backgroundColor: Colors.floatingButtonBackground,
  },
  badge: { position: 'absolute', top: 0, left: 0, padding: 8, opacity: 0.6, backgroundColor: Colors.primaryDark },
  badgeText: { ...FontStyles.bold, fontSize: 16, lineHeight: 16, paddingHorizontal: 4, color: Colors.textLight },
  caption: { flex: 1, paddingBottom: 8, backgroundColor: Colors.backgroundCaption },
  captionText: { ...FontStyles.regular, fontSize: 14, lineHeight: 19, color: Colors.textLight, marginTop: 8 },
  credit: { ...FontStyles.bold, fontSize: 12, lineHeight: 16, color: Colors.textLight, marginTop: 8 },

  bar: { position: 'absolute', right: 20, zIndex: 10, flexDirection: 'row', alignItems: 'center', gap: 10 },
  fullSize: { width: '100%', height: '100%' },
});

export const useGalleryStyle = () => useStyle(STYLE);
