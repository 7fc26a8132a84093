/** Two switches of the debug screen, for as long as the app runs. */
export const ArticleDebug = {
  /** Live articles get posts that nobody wrote. */
  SimulateNewPosts: false,
  /** Tells where the logos of sponsors and partners lead. */
  showAccreditationLinks: false,
};
