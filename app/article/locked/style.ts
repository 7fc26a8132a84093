/*
 * Defines the themed sheet of the locked page and the hook that reads it. Entries are built by
 * spreading shared pieces first and then their own values, so the order inside an entry decides
 * which value holds.
 */
import { device } from '../../../platform/device';
import { type SheetEntry, Themed, ThemeManager, useStyle } from '../../ui';
import { textColumn } from '../components/column';
import { headRows } from '../page/style';

const { Colors, FontSizes, FontStyles } = Themed;
/** As on the subscriber badge: the accent itself is too pale on its own tint. */
export const SUBSCRIBER_INK = '#b3141b';

/**
 * Shared by `infoBodyRegular` and `infoBodyBold`, which spread it after the font style: the two
 * differ in their face and keep the same size, line height, colour and alignment.
 */
const body: SheetEntry = {
  fontSize: FontSizes.regular,
  lineHeight: 24,
  color: Colors.textDark,
  textAlign: 'center',
} as const;

/**
 * `headRows` is spread after `parent`, `padding` and `preview`: an entry of the same name in it
 * would replace those three, while the entries below it would replace its own. `adBackground` and
 * `adPadding` are kept apart because the sticky banner takes the first alone and the lower banner
 * merges both into one object. A `bottom` of 3 lifts the sign-in link by 3 on iOS; elsewhere it
 * stays at 0.
 */
const STYLE = ThemeManager.defineComponent('LockedArticle', {
  parent: { flex: 1, backgroundColor: Colors.primaryLight },
  padding: { ...textColumn, paddingTop: 5 },
  preview: { ...textColumn, paddingTop: 12 },
  ...headRows,
  plenvoInfo: { ...textColumn, flex: 1, alignItems: 'center', marginTop: 5, paddingHorizontal: 8 },
  suspendedInfo: { ...textColumn, flex: 1, marginTop: 5, paddingHorizontal: 32 },
  infoHeader: {
    ...FontStyles.bold,
    fontSize: FontSizes.h3,
    lineHeight: 32,
    textAlign: 'center',
    marginBottom: 15,
    color: Colors.textDark,
  },
  infoBodyRegular: { ...FontStyles.regular, ...body },
  infoBodyBold: { ...FontStyles.bold, ...body },
  subscribeButtonContainer: { marginVertical: 25 },
  subscribeButton: { width: 250, height: 45, backgroundColor: Colors.accent },
  subscribeButtonText: { ...FontStyles.regular, color: Colors.onAccent },
  updateBillingButtonContainer: { marginTop: 16, marginBottom: 32, marginHorizontal: 8 },
  updateBillingButton: { backgroundColor: Colors.accent },
  signInContainer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    justifyContent: 'center',
    minHeight: 45,
    paddingHorizontal: 16,
    paddingBottom: 16,
  },
  signInText: { ...FontStyles.regular, fontSize: FontSizes.menu, lineHeight: 20, color: Colors.textDark },
  signInLinkContainer: {
    marginLeft: 8,
    bottom: device.os === 'ios' ? 3 : 0,
    borderBottomWidth: 1,
    borderBottomColor: Colors.textDark,
  },
  signInLinkStyle: { ...FontStyles.bold, fontSize: FontSizes.menu, lineHeight: 20, color: Colors.textDark },
  forSubscribersContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: Colors.backgroundAccent,
  },
  forSubscribersText: {
    ...FontStyles.bold,
    fontSize: FontSizes.small,
    lineHeight: 24,
    letterSpacing: 1,
    textTransform: 'uppercase',
    flexShrink: 1,
    marginLeft: 8,
    color: SUBSCRIBER_INK,
  },
  audioContainer: { position: 'relative' },
  adBackground: { backgroundColor: Colors.backgroundDefault },
  adPadding: { paddingHorizontal: 16 },
});

/**
 * A hook, so it has to be called while a component renders, and before any early return.
 */
export const useLockedArticleStyle = () => useStyle(STYLE);
