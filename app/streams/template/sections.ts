import { AdManager } from '../../analytics';
import { type TemplateSection, WidgetType } from '../types';

export type Maker = (count?: number) => TemplateSection | undefined;

/** What the configuration says about a widget that is put into a stream. */
export interface ConfiguredWidget {
  type: string;
  position?: number;
  key?: string;
  count?: number;
  data?: Record<string, unknown>;
}

export const article = (count?: number): TemplateSection => ({ type: WidgetType.ARTICLE, count });

const placeOf = (stream: string) => ({
  contentUrl: AdManager.contentUrlForStream(stream),
  unit: AdManager.resolveAdZone(stream),
});

/** Makes the stream's rectangles one after another. A slot without sizes is left out, but it counts. */
export const mRecGenerator = (stream: string) => {
  const place = placeOf(stream);
  const { keywords: given, ...adProps } = AdManager.streamAdProps;
  // Keywords have no built-in value to check the configured ones against, so this may be anything.
  const keywords = Array.isArray(given) ? given : [];
  let made = 0;
  return (): TemplateSection | undefined => {
    const sizes = AdManager.getMrecSizes(made);
    made += 1;
    if (!sizes) return undefined;
    const key = `mrec${made}`;
    return {
      type: WidgetType.AD,
      count: 1,
      data: { stream, key, ...place, ...adProps, sizes, keywords: [['adname', key], ...keywords] },
    };
  };
};

const polar = (stream: string, place: object, key: string): TemplateSection => ({
  type: WidgetType.AD,
  count: 1,
  data: { stream, key, ...place, ...AdManager.polarAdProps([['adname', key]]) },
});

export const polarGenerator = (stream: string) => {
  const place = placeOf(stream);
  let made = 0;
  return (): TemplateSection => {
    made += 1;
    return polar(stream, place, `polar${made}`);
  };
};

export const polar1 = (stream: string) => polar(stream, placeOf(stream), 'polar1');
export const polar2 = (stream: string) => polar(stream, placeOf(stream), 'polar2');
export const polar3 = (stream: string) => polar(stream, { ...placeOf(stream), fullWidth: true }, 'polar3');

export const mapRemoteConfigToWidget = (entry: ConfiguredWidget, stream: string): TemplateSection => ({
  type: entry.type,
  count: entry.count || 1,
  position: entry.position,
  data: { stream, key: entry.key ?? `${entry.type}-${entry.position}`, ...entry.data },
});
