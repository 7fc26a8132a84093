/*
 * Draws a recommendation widget under an article and fills it in steps, driven by the scroll-end
 * events handed down by the parent. The first event near enough to the end mounts the widget, and
 * later ones ask its handle for more. Nothing is drawn unless the settings allow it and both keys
 * and an advertising id are there. While screens are in transition an empty box of the last height
 * takes the widget's place.
 */
import { useEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, View } from 'react-native';
import { OutbrainWidget, type WidgetHandle } from '../../../platform/recommendations';
import { selectAdvertisingId, useSelector } from '../../core';
import { useConfig } from '../../core/config';
import { useTranslation } from '../../i18n';
import { deepLink } from '../../navigation/links';
import { FontStyles, ThemeManager, useStyle, useTheme, useWindowData } from '../../ui';
import { useIsTransitioning } from '../web/transitions';
import { useOutbrain } from './useOutbrain';

const EXTRA_HEIGHT = 100;
/** A widget no higher than this has nothing to show yet. */
const EMPTY_HEIGHT = 200;

const STYLE = ThemeManager.defineComponent('Outbrain', {
  container: { minHeight: 50, alignItems: 'center' },
});

export type ScrollEnd = Pick<NativeScrollEvent, 'layoutMeasurement' | 'contentOffset' | 'contentSize'>;

/**
 * Compares the lower edge of the visible part with the end of the content. With 800 visible of
 * 5000 and a distance of 400, it is true from an offset of 3800 on.
 */
const isCloseToBottom = ({ layoutMeasurement, contentOffset, contentSize }: ScrollEnd, distance: number) =>
  layoutMeasurement.height + contentOffset.y >= contentSize.height - distance;

interface OutbrainProps {
  siteId?: number;
  articleURL: string;
  scrollEndEvent?: ScrollEnd;
}

/** Recommendations under an article: loaded when the reader nears its end, and more of them as the reader goes on. */
export const Outbrain = ({ siteId, articleURL, scrollEndEvent }: OutbrainProps) => {
  const { shouldUseOutbrain, widgetID, appKey } = useOutbrain(siteId);
  const { height: windowHeight } = useWindowData();
  // The fallbacks are one window height for the first load and half of one for more. They replace
  // only undefined, so a configured 0 stays 0.
  const { firstLoadPixels = windowHeight, loadMorePixels = windowHeight / 2 } = useConfig().outbrainV2 ?? {};
  const advertisingId = useSelector(selectAdvertisingId);
  const isTransitioning = useIsTransitioning();
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('article');

  const widget = useRef<WidgetHandle>(null);
  const [isLoaded, setIsLoaded] = useState(false);
  // The widget's height at the last request for more. It is a ref because writing it must not draw
  // the component again.
  const heightAtLoadMore = useRef<number>(undefined);
  const drawnHeight = useRef(0);

  useEffect(() => {
    if (!scrollEndEvent) return;
    // Once this turns true the effect runs again with the same event, and a widget that is still
    // empty is then stopped by the height check below.
    if (!isLoaded) return setIsLoaded(isCloseToBottom(scrollEndEvent, firstLoadPixels));
    if (isTransitioning || !widget.current || !isCloseToBottom(scrollEndEvent, loadMorePixels)) return;
    // One request for each growth of the widget.
    const { height, loadMore } = widget.current;
    // Several scrolls can end before new stories arrive. At a height of 600 the first asks and the
    // others stop here, until the widget has grown to 1200, say.
    if (height <= EMPTY_HEIGHT || height === heightAtLoadMore.current) return;
    heightAtLoadMore.current = height;
    loadMore();
  }, [scrollEndEvent, isLoaded, firstLoadPixels, loadMorePixels, isTransitioning]);

  // The early returns stand below all hooks, since React needs the same hooks in the same order on
  // every render.
  if (!shouldUseOutbrain || !appKey || !widgetID || !advertisingId) return null;
  // Its room stays, or the article would jump under a reader who comes back from a recommended story.
  if (isTransitioning) return drawnHeight.current ? <View style={{ height: drawnHeight.current }} /> : null;
  return (
    <View
      onLayout={({ nativeEvent }) => {
        // A reported height of 0 keeps the last real one, which the empty box needs during a
        // transition.
        drawnHeight.current = nativeEvent.layout.height || drawnHeight.current;
      }}
      style={styles.container}
    >
      {isLoaded ? (
        <OutbrainWidget
          extraHeight={EXTRA_HEIGHT}
          fonts={FontStyles}
          installationKey={appKey}
          loaderColor={colors.accent}
          onOrganicClick={deepLink}
          ref={widget}
          texts={{ heading: t('Recommended for you'), paid: t('Paid content') }}
          url={articleURL}
          userId={advertisingId}
          widgetId={widgetID}
        />
      ) : null}
    </View>
  );
};
