import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { isPlain, type Plain } from './merge';

/** A resolved entry: goes on a view, a text and a picture alike. */
export type SheetStyle = ViewStyle & TextStyle & ImageStyle;

/**
 * A compiled sheet. Beside each entry stands its plain record, named with an underscore in front;
 * entries that a sheet itself names so hold any value.
 */
export type CompiledSheet<Names extends string = string> = {
  [Name in Exclude<Names, `_${string}`>]: SheetStyle;
} & {
  // biome-ignore lint/suspicious/noExplicitAny: numbers, colours and records that callers read directly.
  [name: `_${string}`]: any;
};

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
