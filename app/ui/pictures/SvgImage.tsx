import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { KvImageProps } from './KvImage';
import { SvgPicture } from './SvgPicture';
import { fetchSvgText, svgSize } from './svgText';
import { useImageSize } from './useImageSize';

/** An SVG by its address. It draws nothing until the text of this very address is there. */
export const SvgImage = (props: KvImageProps) => {
  const { source, accessibilityLabel, style } = props;
  const { size, sizeFromLimits } = useImageSize(props);
  const [loaded, setLoaded] = useState({ source: '', xml: '' });

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another address is a reason to fetch again.
  useEffect(() => {
    const request = new AbortController();
    fetchSvgText(source, request.signal).then((xml) => {
      if (request.signal.aborted || !xml) return;
      const natural = svgSize(xml);
      sizeFromLimits(natural.width, natural.height);
      setLoaded({ source, xml });
    });
    return () => request.abort();
  }, [source]);

  if (loaded.source !== source || !loaded.xml.includes('<')) return null;
  return (
    <SvgPicture
      {...size}
      accessibilityLabel={accessibilityLabel}
      style={style as StyleProp<ViewStyle>}
      xml={loaded.xml}
    />
  );
};
