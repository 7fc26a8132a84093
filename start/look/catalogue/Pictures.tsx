/*
 * Shows how KvImage treats photos, inline SVGs and sources that fail. The samples are plain props
 * under a caption, and Pictures turns each entry into one image.
 */
import { View } from 'react-native';
import { KvImage, type KvImageProps } from '../../../app/ui/pictures/KvImage';
import { missingPhoto, photo } from './photo';
import { Sample, Section } from './Section';

/** An address that answers with this text and is taken for an SVG's. */
const svg = (text: string) => `data:image/svg+xml,${encodeURIComponent(text)}#.svg`;

/**
 * Puts the given markup after a slanted blue shape. The "#" of the fill is no trouble in the
 * address: svg encodes it as "%23", so the first bare "#" is the one before ".svg".
 */
const drawing = (inside: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="120" height="40" viewBox="0 0 120 40"><path d="M20 0h100l-20 40H0z" fill="#21418d"/>${inside}</svg>`;

/**
 * The key is caption, React key and accessibility label at once, so it must be unique. The script
 * would change the page's title if it ran, which makes it noticeable. The last address is from a
 * range reserved for documentation, where no host should answer.
 */
const samples: Record<string, KvImageProps> = {
  'As wide as it may be': { source: photo, width: 358, calculateHeight: true },
  'Cut to a thumbnail': {
    source: photo,
    style: { width: 95, height: 95, borderRadius: 2 },
    resizeMode: 'cover',
  },
  'An SVG': { source: svg(drawing('')), height: 40 },
  'An SVG that holds a script': {
    source: svg(drawing('<script>document.title = "broken in"</script><path d="M0 0" onload="alert(1)"/>')),
    height: 40,
  },
  "An SVG that doesn't parse: nothing": { source: svg('<svg width="120" height="40"><path'), height: 40 },
  'Not found': { source: missingPhoto, style: { width: 95, height: 95 } },
  'Never answers': { source: 'http://192.0.2.1/never.jpg', style: { width: 95, height: 95 } },
};

export const Pictures = () => (
  <Section name="Pictures">
    {Object.entries(samples).map(([state, props]) => (
      <Sample key={state} state={state}>
        <View style={{ alignItems: 'flex-start' }}>
          <KvImage {...props} accessibilityLabel={state} />
        </View>
      </Sample>
    ))}
  </Section>
);
