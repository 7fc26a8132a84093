import type { ReactElement, ReactNode } from 'react';
import { Trans as LibraryTrans } from 'react-i18next';
import type { Values } from './keys';

interface TransProps {
  /** The bound look-up of `useTranslation`, which also draws the text again on a language change. */
  t: (key: never, values?: Values) => string;
  /** Without a key, the children written out are the key. */
  i18nKey?: string;
  count?: number;
  values?: Values;
  /** The elements for the numbered tags of a flat text: `{ 2: <Text style={bold} /> }`. */
  components?: Record<number, ReactElement>;
  /** Or the whole line in elements: tag 2 is the child at position 2, blanks and texts counted, from 0. */
  children?: ReactNode;
}

/** A text with styled or pressable parts: draws elements in place of its numbered tags. Stands inside a `Text`. */
export const Trans = LibraryTrans as unknown as (props: TransProps) => ReactElement;
