import { createLogger } from '../../../core';

const logger = createLogger('HtmlDebug');

/** Switches of the debug screen. What is drawn already keeps its look. */
export const HtmlDebug = {
  Element: false,
  Text: false,
  Log: false,
  log: (...values: unknown[]) => {
    if (HtmlDebug.Log) logger.log('#html', ...values);
  },
};
