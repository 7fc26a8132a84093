/** Links that reach the app from outside (the one that started it, those tapped while it runs), and that leave it. */
export interface LinksPort {
  launchLink: () => Promise<string | null>;
  /** Gives the function that ends the listening. */
  onLink: (listener: (event: { url: string }) => void) => () => void;
  /** Opens a link in another app, also one of those that open this app. */
  openOutside: (link: string) => Promise<unknown>;
}
