interface InterstitialProps {
  /** The ad unit path, or the zone that it belongs to. */
  adUnit?: string;
  /** The reader looks at the page that it stands on. */
  active: boolean;
  keywords: Record<string, string | undefined>;
  /** The web address of that page. */
  contentUrl?: string;
}

/** The place of an advert that fills the screen. None is sold: it draws nothing and asks for nothing. */
export const Interstitial = (_place: InterstitialProps) => null;
