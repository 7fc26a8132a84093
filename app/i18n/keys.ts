import type { texts } from './texts';

export type Namespace = keyof typeof texts;

/** "gifts_left_one" and "gifts_left_other" are asked for as "gifts_left", with a count. */
type WithoutPlural<Key> = Key extends `${infer Base}_one` ? Base : Key extends `${string}_other` ? never : Key;

/** The keys of one namespace. */
export type KeyIn<N extends Namespace> = WithoutPlural<Extract<keyof (typeof texts)[N], string>>;

/** A full key: "billing~Account number". */
export type TextKey = { [N in Namespace]: `${N}~${KeyIn<N>}` }[Namespace];

/** A key written in the code has to exist; one put together at run time (`error~${message}`) is any text. */
export type Checked<Key extends string, Known extends string> = Key extends Known
  ? Key
  : Record<never, never> extends Record<Key, unknown>
    ? Key
    : Known;

export type Values = { count?: number; [name: string]: unknown };
