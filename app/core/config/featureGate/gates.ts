/** The named on-off switches of the remote configuration. Every one is off until a configuration says otherwise. */
export const noGates = {
  allowDarkMode: false,
  androidUnsafeAdFocus: false,
  articleProgressLoader: false,
  disableGames: false,
  disableNativeLiveArticles: false,
  enablePetalAds: false,
  has7030: false,
  hasAboutUs: false,
  hasArticlePreview: false,
  hasExpertAskQuestionEmail: false,
  hasExpertQuestionFiltering: false,
  hasGifting: false,
  hasHomeButtonRefresh: false,
  hasImagePinchToZoom: false,
  hasIndicatorOnFooterNav: false,
  hasPushwooshAnalytics: false,
  hasRelatedArticles: false,
  hasStreamV2: false,
  hasSynopsisOnLiveUpdateArticle: false,
  hasTraffic: false,
  showDeleteProfileButtonAndroid: false,
  showFreeTrialButton: false,
  showSubscriptionSupport: false,
  showWeatherHeaderButtonText: false,
  sportLiveArticles: false,
  stickyAnimationEnabled: false,
  useAltIcon: false,
};

/** What the product ships with. Dark mode is its own question: beta builds have it. */
export const productGates = {
  ...noGates,
  has7030: true,
  hasAboutUs: true,
  hasGifting: true,
  hasHomeButtonRefresh: true,
  hasImagePinchToZoom: true,
  hasRelatedArticles: true,
  hasStreamV2: true,
  hasSynopsisOnLiveUpdateArticle: true,
  hasTraffic: true,
  showDeleteProfileButtonAndroid: true,
  showFreeTrialButton: true,
  showSubscriptionSupport: true,
  showWeatherHeaderButtonText: true,
};

export type FeatureGate = keyof typeof noGates;
/** A remote record may leave gates out: they are off. */
export type FeatureGates = Partial<Record<FeatureGate, boolean>>;
