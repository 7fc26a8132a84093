/** Links that reach the app from outside: the one that started it, and those tapped while it runs. */
export interface LinksPort {
  launchLink: () => Promise<string | null>;
  /** Gives the function that ends the listening. */
  onLink: (listener: (event: { url: string }) => void) => () => void;
}
