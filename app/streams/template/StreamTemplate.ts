import { configGet } from '../../core/config';
import type { TemplateSection } from '../types';
import {
  article,
  type ConfiguredWidget,
  type Maker,
  mapRemoteConfigToWidget,
  mRecGenerator,
  polar1,
  polar2,
  polar3,
  polarGenerator,
} from './sections';

const REPEAT_COUNT = 300;

/** Lists of entries such as "article(3)", "mRec()" and "polar()". */
export interface StreamLayout {
  nonRepeating?: string[];
  repeating?: string[];
}

export interface StreamConfigEntry {
  streams?: string[];
  categories?: string[];
  widgets?: ConfiguredWidget[];
  defaultTemplate?: ConfiguredWidget[];
}

type Makers = Record<string, Maker>;

export const makeRepeated = <T>(make: () => T[], count: number): T[] =>
  Array.from({ length: Math.max(0, count) }, make).flat();

/** Reads layout entries: a maker's name and, in parentheses, how many articles. Unknown names make nothing. */
export const mapStringArrayToFunctionCalls =
  (makers: Makers) =>
  (entry: string): TemplateSection | undefined => {
    const [, name = '', count] = /(\w+)(?:\((\d+)\))?/.exec(entry) ?? [];
    return Object.hasOwn(makers, name) ? makers[name]?.(count === undefined ? undefined : Number(count)) : undefined;
  };

const isSection = (section: TemplateSection | undefined): section is TemplateSection => section !== undefined;

export const makeStreamPattern = (makers: Makers, entries: string[]): TemplateSection[] =>
  entries.map(mapStringArrayToFunctionCalls(makers)).filter(isSection);

/** The built-in layout, for when none is configured. */
export const defaultTemplate = (stream: string, repeatCount: number): TemplateSection[] => {
  const mRec = mRecGenerator(stream);
  return [
    article(3),
    mRec(),
    article(3),
    mRec(),
    article(3),
    polar1(stream),
    article(1),
    mRec(),
    article(3),
    polar2(stream),
    article(1),
    mRec(),
    article(3),
    polar3(stream),
    article(1),
    ...makeRepeated(() => [mRec(), article(4)], repeatCount),
  ].filter(isSection);
};

export const defaultTemplateV2 = (stream: string, repeatCount: number, layout?: StreamLayout): TemplateSection[] => {
  const { nonRepeating, repeating } = layout ?? {};
  if (!nonRepeating?.length || !repeating?.length) return defaultTemplate(stream, repeatCount);
  // Both lists share the makers, so that the numbers of the adverts run on.
  const makers: Makers = { article, mRec: mRecGenerator(stream), polar: polarGenerator(stream) };
  return [
    ...makeStreamPattern(makers, nonRepeating),
    ...makeRepeated(() => makeStreamPattern(makers, repeating), repeatCount),
  ];
};

/** Widgets go in by section, each into the list as the ones before have left it. */
export const insertIntoTemplate = (sections: TemplateSection[], template: TemplateSection[]): TemplateSection[] => {
  const result = [...template];
  for (const section of sections) {
    if (Number.isInteger(section.position)) result.splice(section.position as number, 0, section);
  }
  return result;
};

const appliesTo = (stream: string) => {
  const name = stream.replace(/\/$/, '');
  const [first, second] = stream.split('/');
  const category = first === '' ? second : first;
  return ({ streams, categories }: StreamConfigEntry) =>
    streams?.includes(name) || (category !== undefined && categories?.includes(category));
};

export const insertElementsFromConfig = (
  stream: string,
  streamConfig: StreamConfigEntry[] | undefined,
  template: TemplateSection[],
): TemplateSection[] => {
  const entries = (streamConfig ?? []).filter(appliesTo(stream));
  const toSection = (entry: ConfiguredWidget) => mapRemoteConfigToWidget(entry, stream);
  const widgets = entries.flatMap((entry) => entry.widgets ?? []).map(toSection);
  const replacement = entries.flatMap((entry) => entry.defaultTemplate ?? []).map(toSection);
  return insertIntoTemplate(widgets, replacement.length > 0 ? replacement : template);
};

/** How often the repeated part can come into sight. Twice more than needed: widgets may be counted from the end. */
const copiesFor = (articleCount: number, repeatCount: number, repeating: string[] = []) => {
  const slots = repeating.reduce((sum, entry) => sum + Number(/^article\((\d+)\)/.exec(entry)?.[1] ?? 0), 0);
  return slots > 0 ? Math.min(repeatCount, Math.ceil(articleCount / slots) + 2) : repeatCount;
};

/** The layout of a stream, as the configuration has it now; for so many articles when their number is known. */
export const templateSelector = (stream: string, articleCount = Number.POSITIVE_INFINITY): TemplateSection[] => {
  const { ads, featureGates, streamLayout, streamConfig } = configGet();
  const repeatCount = ads?.mrecRepeatCount ?? REPEAT_COUNT;
  const template = featureGates?.hasStreamV2
    ? defaultTemplateV2(stream, copiesFor(articleCount, repeatCount, streamLayout?.repeating), streamLayout)
    : defaultTemplate(stream, repeatCount);
  return insertElementsFromConfig(stream, streamConfig, template);
};
