/** Whether a text fits a pattern that editors have written. A missing or broken one fits nothing. */
export const fitsPattern = (text: string, pattern?: string): boolean => {
  try {
    return Boolean(pattern) && new RegExp(pattern as string).test(text);
  } catch {
    console.warn('The configuration has a pattern that is none:', pattern);
    return false;
  }
};
