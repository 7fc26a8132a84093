/** The icon fonts by family. */
export const iconFonts = {
  'korvane-icons': require('../../../assets/fonts/korvane-icons.ttf'),
  'korvane-icons-v2': require('../../../assets/fonts/korvane-icons-v2.ttf'),
} satisfies Record<string, number>;
