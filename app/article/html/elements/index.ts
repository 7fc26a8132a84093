import { WebElement } from '../web/WebElement';
import { BlockQuote, DIV, Hidden, HR, LI, OL, RootElement, Svg, UL, UNKNOWN } from './boxes';
import { IFrame } from './IFrame';
import { Img } from './Img';
import { A } from './Link';
import { B, BR, DIVTEXT, EM, Heading, I, Inline, P, SPAN, Strong, SUB, SUP, TextOnlyElement } from './text';

/** Which class draws which tag. A caller of `NativeHtml` can put others in their place. */
export const Elements = {
  A,
  B,
  BR,
  BlockQuote,
  DIV,
  DIVTEXT,
  EM,
  H1: Heading,
  H2: Heading,
  H3: Heading,
  H4: Heading,
  H5: Heading,
  H6: Heading,
  HR,
  I,
  IFrame,
  Img,
  LI,
  OL,
  P,
  Root: RootElement,
  RootElement,
  SPAN,
  SUB,
  SUP,
  Script: Hidden,
  Strong,
  Svg,
  Table: WebElement,
  TextOnlyElement,
  UL,
  UNKNOWN,
  // Further tags that stand within a line, and such as hold no text for readers.
  ...Object.fromEntries(
    'abbr bdi bdo big cite code data del dfn font ins kbd label mark q s samp small strike time tt u var'
      .split(' ')
      .map((tag) => [tag, Inline]),
  ),
  Head: Hidden,
  Style: Hidden,
  Template: Hidden,
  Title: Hidden,
};
