/** True for a text that begins with white space. */
export const isAllWhiteSpace = (text: string) => /^\s/.test(text);

/** Gives every word a capital and leaves its other letters and all blanks as they are. */
export const toTitleCase = (text: string) => {
  if (!text || isAllWhiteSpace(text)) return text;
  return text
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');
};
