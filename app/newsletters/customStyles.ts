/** Looks of the newsletter widget in an article, by the number that the configuration gives. */
export const NewslettersCustomStyles = { VoterPledge: 0 } as const;
