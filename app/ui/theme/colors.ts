/**
 * Builds the table of named colours that the light theme is made of, from a few basic shades and a
 * helper that changes alpha. All values are worked out once, while the module loads, so the helper
 * has to stand above the tables that call it. Shades derived from a basic colour follow an edit of
 * that colour here, but not a theme that overrides it later.
 */
export const CommonColors = {
  DarkGrey: '#212121',
  Grey: '#8d8d8d',
  MediumGrey: '#dae0ed',
  LightGrey: '#eceff5',
  White: '#FFFFFF',
  Black: '#000000',
  DebugPink: '#e3e',
  DebugGreen: '#3d3',
  Red: '#FF0000',
  CriticalRed: '#DD1F26',
  SmokeGrey: '#f6f6f6',
  DimGray: '#696969',
};

export const OrvoColors = { Error: '#e63716' };

/**
 * Gives red, green and blue as numbers from 0 to 255 for the accepted forms, and drops any alpha.
 */
const channels = (color: string): number[] => {
  // The last part lets one or two alpha digits follow without capturing them. In "#11223344" the
  // group takes 112233 and the 44 is left out.
  const hex = /^#(?:([\da-f]{3})|([\da-f]{6}))[\da-f]{0,2}$/i.exec(color);
  // Each short digit stands for a doubled one: "#e3e" is read as ee, 33, ee and gives 238, 51,
  // 238.
  if (hex?.[1]) return [...hex[1]].map((digit) => Number.parseInt(digit + digit, 16));
  // Two digits for each channel: "#DD1F26" gives 221, 31, 38.
  if (hex?.[2]) return [0, 2, 4].map((start) => Number.parseInt(hex[2]?.slice(start, start + 2) ?? '', 16));
  // Takes the first three numbers of the text, so "rgba(1, 2, 3, 0.25)" gives 1, 2, 3. A colour
  // word has no digits and gives an empty list.
  return (color.match(/[\d.]+/g) ?? []).slice(0, 3).map(Number);
};

/** The colour with this alpha, whatever alpha it had. Takes #rgb, #rrggbb and rgb(a) texts. */
export const setOpacity = (color: string, alpha: number) => {
  // The zeros fill in for that empty list, which is how "transparent" becomes black with the
  // wanted alpha.
  const [red = 0, green = 0, blue = 0] = channels(color);
  // The alpha goes in as given, with no check that it lies between 0 and 1.
  return `rgba(${red}, ${green}, ${blue}, ${alpha})`;
};

const { DarkGrey, Grey, MediumGrey, LightGrey, White, Black, DebugPink, DebugGreen, CriticalRed, SmokeGrey, DimGray } =
  CommonColors;

/** Slots that a product theme fills. Pink or green on a screen means that it is drawn without one. */
const brandSlots = {
  accent: DebugPink,
  accentDisabled: setOpacity(DebugPink, 0.5),
  accentSecondary: DebugGreen,
  link: DebugGreen,
  unselectedLink: setOpacity(DebugGreen, 0.5),
  articleFooterBorder: setOpacity(DebugGreen, 0.45),
  audioPlayerTagContainer: DebugGreen,
  audioPlayerTagText: DebugGreen,
  onAccent: DebugGreen,
  actionButton: DebugGreen,
  epubAccent: DebugGreen,
  epubAccentSecondary: DebugPink,
  inFocusHighlight: '#21418d',
  appBarSubscribeText: Black,
  appBarSignInBackground: 'transparent',
  selectedProductCardBackground: White,
  selectedProductCardAccent: DarkGrey,
  selectedProductCardTagText: White,
  splashIndicator: DebugPink,
};

/**
 * The keys count as much as the values: Themed makes a "$colors" token from each, and the test
 * expects an exact number of them. A slot such as accentDisabled is a finished text by now, so a
 * theme that sets accent has to set accentDisabled too.
 */
export const Colors = {
  ...brandSlots,

  textDark: DarkGrey,
  textLight: White,
  textDarkDisabled: setOpacity(DarkGrey, 0.5),
  textPlaceholder: '#acb1c0',
  textNotification: '#9e9eaf',
  emptyStateText: Grey,
  greyedText: '#909090',
  highlighted: White,
  separator: DimGray,
  listDivider: '#e2e2e2',
  borderBottomColor: SmokeGrey,
  disabled: setOpacity(DarkGrey, 0.26),
  transparent: setOpacity(Black, 0),

  primaryDark: DarkGrey,
  primaryLight: White,
  primaryButton: DarkGrey,
  primaryButtonText: White,
  primaryBrandColor2: White,

  backgroundDefault: LightGrey,
  backgroundMedium: MediumGrey,
  backgroundDark: Black,
  backgroundLight: White,
  backgroundDefaultSecondary: '#f5f5f5',
  backgroundAccent: '#f9e1e2',
  backgroundCaption: setOpacity(Black, 0.6),
  backgroundCaptionOpaque: DarkGrey,
  backgroundTrafficAlert: '#d9e0ee',
  ctaBannerBackground: '#d9e0ee',
  shadowLight: White,
  liveItemShadow: '#3321418d',
  eigengrau: '#16161d',
  splashBackground: White,

  modalBackdrop: setOpacity(DarkGrey, 0.5),
  modalStatusBar: setOpacity(Black, 0.7),
  floatingButtonBackground: setOpacity(DarkGrey, 0.5),
  onFloatingButton: White,

  error: OrvoColors.Error,
  positive: '#129c00',
  negative: '#fb3c40',
  negativeBackground: '#f9e1e2',
  success: '#29b85d',
  redNotice: '#dd1f26',
  suspendedDark: '#dd1f26',
  suspendedLight: '#fff0f0',
  paymentDueDark: '#d98914',
  paymentDueLight: '#fbe2b7',
  paymentPaidDark: '#7ea800',
  paymentPaidLight: '#ebf6e0',
  toggleOff: '#cccccc',
  loaderBorderColor: '#e0e0e0',
  loaderIcon: '#3F5D87',
  animatedBall: CriticalRed,

  apple: Black,
  google: '#2385fc',
  facebook: '#42609e',
  socialIconColor: White,

  appBarHeaderText: DarkGrey,
  appBarSubscribeBackground: White,
  tabBar: '#3f6e81',
  f1TabSelectedBorder: '#3f6e81',

  commentsButton: '#f5f5f5',
  articleFooterBackground: '#f0f4fb',
  relatedLinksBorder: '#ff3266',
  relatedLinksHeading: '#c1c7d2',
  inFocusBackground: '#e2e2e2',
  inFocusBorder: '#a4a4a4',
  formulaOneLightText: '#2d2d2d',
  formulaOnePodiumWinner: '#dc4b4f',
  expertExpertise: '#3f6e81',
  discoverExpertTile: LightGrey,
  discoverExpertTileHeaderBackground: White,
  discoverExpertTilePlaceholder: '#cccccc',
  marketsTitle: '#a4a4a4',
  matricResultsBackground: '#03bbd3',
  matricResultsButton: '#f6b31b',
  matricResultsButtonDisabled: '#f9da91',
  trafficNoIncidentsText: '#b8bfcc',
  epubAccentTertiary: White,
  epubAccentAuxiliary1: Black,
  epubAccentAuxiliary2: setOpacity(Black, 0.25),
  epubDownloadSeparatorLine: setOpacity(DarkGrey, 0.26),
  productScreenBackground: White,
  productBorder: '#e9e9e9',
  securePaymentIcon: '#c1c7d2',
  profileDeletionSurveyTextFieldBorder: '#c1c7d2',
  appTrackingTransparencyBackground: '#fafafa',
  appTrackingTransparencyBorder: '#c1c7d2',
};

/**
 * A theme's colours are typed as a record over these names, so a full theme that lacks one does
 * not pass the type check.
 */
export type ColorName = keyof typeof Colors;
