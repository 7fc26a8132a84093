import { fonts } from './fonts';
import { light } from './light';

const tokens = <Variable extends string, Values extends object>(variable: Variable, values: Values) =>
  Object.fromEntries(Object.keys(values).map((name) => [name, `${variable}.${name}`])) as Record<
    keyof Values,
    `${Variable}.${string}`
  >;

const fontStyles = Object.fromEntries(
  Object.entries(light.fontStyles).map(([name, style]) => [
    name,
    { ...style, fontFamily: style.fontFamily || (name in fonts ? `$fonts.${name}` : '$fonts.regular') },
  ]),
) as typeof light.fontStyles;

/** What sheets are written with: each theme puts its own values in the place of these. */
export const Themed = {
  Colors: tokens('$colors', light.colors),
  FontSizes: tokens('$size', light.fontSizes),
  Metrics: tokens('$metrics', light.metrics),
  FontStyles: fontStyles,
};
