/*
 * Holds the styles for the list of saved places: one sheet for the cards and what stands in for
 * them, one for the screen around them. Text styles and the column are shared with the other
 * weather views and spread in first, so that what follows them here wins.
 */
import { device } from '../../../../platform/device';
import { Metrics, type SheetEntry, setOpacity, Themed, ThemeManager } from '../../../ui';
import { column, light, lightBold } from '../style';

const { Colors, FontStyles } = Themed;

/**
 * White at an opacity of 0.6, for the line above the days and for their low temperatures.
 */
const FAINT = setOpacity('#fff', 0.6);
/**
 * Given to the safe area and the scroll view alike, so both fill the space with one background.
 */
const page: SheetEntry = { flex: 1, backgroundColor: Colors.backgroundDefault };

/**
 * Some values depend on each other. The clipped part of a card repeats the row's corner radius of
 * 2, so the two change together. Place and picture share the width 5 to 3: of 320, that is 200 and
 * 120. The minimum width of 0 lets a long name shrink and be cut off. The remove button is placed
 * against the card's row, and its padding makes the 24 icon a target of 44 (10 + 24 + 10). A day's
 * picture takes up 48 in the layout but is drawn at 42 (48 × 0.875).
 */
export const CARDS_STYLE = ThemeManager.defineComponent('weatherLocationCards', {
  widgetLoadingIndicator: { flex: 1, alignItems: 'center', justifyContent: 'center' },

  widgetEmptyStateContainer: { alignItems: 'center', paddingTop: 60, gap: 16 },
  widgetEmptyStateImage: { width: 96, height: 96 },
  notificationTitle: {
    ...FontStyles.bold,
    marginHorizontal: 35,
    fontSize: 21,
    textAlign: 'center',
    color: Colors.emptyStateText,
  },
  notificationMessage: {
    ...FontStyles.regular,
    marginHorizontal: 35,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
    color: Colors.separator,
  },
  buttonWrapper: { ...column, maxWidth: 490, paddingHorizontal: 35 },

  cardRow: {
    marginHorizontal: 8,
    marginTop: 8,
    borderRadius: 2,
    backgroundColor: Colors.backgroundDark,
    boxShadow: '0 1px 2px #21212114',
  },
  hiddenOverflow: { overflow: 'hidden', borderRadius: 2 },
  widget: { padding: 8 },
  removeWeatherLocationButton: { position: 'absolute', top: 0, right: 0, padding: 10 },
  advert: { marginTop: 8, marginBottom: 0 },

  widgetTop: { flexDirection: 'row', paddingBottom: 6, borderBottomWidth: 1, borderBottomColor: FAINT },
  widgetInfo: { flex: 5, minWidth: 0 },
  infoPlace: { ...lightBold, marginTop: 2, fontSize: 22, lineHeight: 30 },
  infoDayNight: { flexDirection: 'row', flexWrap: 'wrap' },
  infoDay: { ...light, marginRight: 12, fontSize: 14, lineHeight: 18 },
  infoNight: { ...light, fontSize: 14, lineHeight: 18 },
  infoCurrent: { ...light, fontSize: 60, lineHeight: 70 },
  widgetImage: { flex: 3, alignItems: 'center', paddingTop: 18 },
  widgetImageAsset: { width: 72, height: 72 },
  widgetImageText: { ...light, marginTop: 2, fontSize: 14, lineHeight: 17, textAlign: 'center' },

  widgetBottom: { flexDirection: 'row', paddingTop: 10, paddingBottom: 4 },
  widgetDay: { flex: 1, alignItems: 'center' },
  widgetDayName: { ...lightBold, fontSize: 12, lineHeight: 18 },
  widgetDayImage: { width: 48, height: 48, transform: [{ scale: 0.875 }] },
  widgetDayHigh: { ...lightBold, fontSize: 14, lineHeight: 18 },
  widgetDayLow: { ...light, fontSize: 14, lineHeight: 18, color: FAINT },
});

/**
 * The content fills at least the screen's height less a fixed part, so that short content still
 * has room to fill: on a height of 800 that is 656 on Android and 672 elsewhere. Longer content
 * grows past it and scrolls.
 */
export const SCREEN_STYLE = ThemeManager.defineComponent('weatherMyLocations', {
  safeView: page,
  scrollView: page,
  scrollViewContent: {
    ...column,
    flexGrow: 1,
    minHeight: Metrics.screenHeight - (device.os === 'android' ? 144 : 128),
    paddingBottom: 8,
  },
  text: {
    ...FontStyles.regular,
    marginTop: 16,
    marginBottom: 6,
    fontSize: 14,
    textAlign: 'center',
    color: Colors.separator,
  },
  addLocationContainer: { backgroundColor: Colors.backgroundDefault },
});
