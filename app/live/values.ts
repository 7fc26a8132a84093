import { asText, isRecord } from '../core';

// What the sport service and the editors' posts hold is read through these, so that a fault costs no more than its row.

/** A text or a number as it is shown. Anything else is missing, and so is an empty text. */
export const maybeText = (value: unknown) => asText(value) || undefined;

export const maybeNumber = (value: unknown) => {
  const number = asText(value).trim() ? Number(value) : Number.NaN;
  return Number.isFinite(number) ? number : undefined;
};

/** Milliseconds since 1970 of a date that can be read. */
export const timeOf = (value?: string) => maybeNumber(Date.parse(value ?? ''));

export const recordOf = (value: unknown) => (isRecord(value) ? value : {});
