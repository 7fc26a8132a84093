export const TextUtilities = {
  /** Masks the first occurrence of what stands from `start` to `end`, which may lie earlier in the text. */
  maskText: (text: string, start: number, end: number, mask: string) =>
    text.replace(text.substring(start, end), () => mask),
};
