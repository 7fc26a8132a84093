import type { TextStyle } from 'react-native';

/** A product's own touches to the text of its cards, laid over everything else. */
export const CardTextStyleOverrides: { articleTitle: TextStyle; articlePublishedText: TextStyle } = {
  articleTitle: {},
  articlePublishedText: {},
};
