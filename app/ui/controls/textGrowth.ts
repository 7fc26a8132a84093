/** How far text grows with the reader's setting where its frame can't grow with it. */
export const MOST_GROWTH = 1.5;
