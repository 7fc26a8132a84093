import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { isPlain, type Plain } from './merge';

/** A resolved entry: goes on a view, a text and a picture alike. */
export type SheetStyle = ViewStyle & TextStyle & ImageStyle;

type NumberToken = `$size.${string}` | `$metrics.${string}`;
type WithTokens<Value> = Value extends number
  ? Value | NumberToken
  : Value extends { width: number; height: number }
    ? { width: number | NumberToken; height: number | NumberToken }
    : Value;

/** An entry as it is written: a style whose numbers may be `Themed` tokens. */
export type SheetEntry = { [Key in keyof TextStyle]?: WithTokens<TextStyle[Key]> } & {
  [Key in Exclude<keyof ImageStyle, keyof TextStyle>]?: WithTokens<ImageStyle[Key]>;
};

/** A sheet as it is written. An entry named with an underscore in front is no style and holds any value. */
export type SheetEntries<Names extends string> = { [Name in Names]: Name extends `_${string}` ? unknown : SheetEntry };

/** A compiled sheet. Beside each style stands its plain record, named with an underscore in front. */
export type CompiledSheet<Names extends string = string> = {
  // biome-ignore lint/suspicious/noExplicitAny: numbers, colours and records that callers read directly.
  [Name in Names]: Name extends `_${string}` ? any : SheetStyle;
} & { [Name in Exclude<Names, `_${string}`> as `_${Name}`]: SheetStyle };

declare const styles: unique symbol;

/** The name of a sheet that has at least these entries. Only defining a sheet gives one. */
export type SheetName<Names extends string = never> = string & { readonly [styles]: CompiledSheet<Names> };

/** What `useStyle` gives for this sheet: `StylesOf<typeof STYLE>`. */
export type StylesOf<Sheet extends SheetName> = Sheet[typeof styles];

export interface SheetBuilder {
  create: (definition: Plain) => CompiledSheet;
}

const token = /^(\$\w+)\.([\w-]+)$/;

/** A builder that puts the variables' values in the place of tokens such as "$colors.accent". */
export const sheetBuilder = (variables: Record<string, Plain>): SheetBuilder => {
  const resolve = (value: unknown): unknown => {
    if (Array.isArray(value)) return value.map(resolve);
    if (isPlain(value)) return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, resolve(inner)]));
    const [, variable, member] = (typeof value === 'string' && token.exec(value)) || [];
    if (!variable || !member) return value;
    const values = variables[variable];
    if (!values || !Object.hasOwn(values, member)) throw new Error(`unknown style token ${value}`);
    return values[member];
  };

  return {
    create: (definition) => {
      const resolved = Object.entries(resolve(definition) as Plain);
      const styles = resolved.filter(([name, value]) => !name.startsWith('_') && isPlain(value));
      return {
        ...Object.fromEntries(styles.map(([name, value]) => [`_${name}`, { ...(value as Plain) }])),
        ...Object.fromEntries(resolved),
        ...StyleSheet.create(Object.fromEntries(styles) as Record<string, SheetStyle>),
      } as CompiledSheet;
    },
  };
};
