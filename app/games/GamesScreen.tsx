import { useEffect, useRef, useState } from 'react';
import type { WebViewHandle } from '../../platform/webView';
import { AdManager } from '../analytics';
import { WebBrowser } from '../article/ui';
import { isOnGamesScreen, LegacyAuthSelectors, shouldReloadGamesWebview, useSubscribed } from '../auth';
import { useDispatch, useSelector } from '../core';
import { useConfig } from '../core/config';
import { RouteActions, type ScreenOptions, type ScreenProps } from '../navigation';
import { isForSubscribers, startAddress } from './addresses';

/** Coming back from the offer, the screen has no parameters. */
type Props = { route: { params?: { params?: ScreenProps<typeof RouteActions.Games>['route']['params'] } } };

/** The games site. A page for subscribers leads the others to the offer. */
export const GamesScreen = ({ route }: Props) => {
  const dispatch = useDispatch();
  const games = useConfig().games ?? {};
  const { url = '', adZone } = games;
  const isSubscriber = useSubscribed();
  const shouldReload = useSelector(LegacyAuthSelectors.selectShouldReloadGamesWebview);
  const browser = useRef<WebViewHandle>(null);
  const [wantsOffer, setWantsOffer] = useState(false);

  const link = route.params?.params?.url;
  const start = startAddress(url, link);

  const isCTACheck = (address = '') => {
    const needCTA = !isSubscriber && isForSubscribers(address, games);
    if (needCTA) setWantsOffer(true);
    return needCTA;
  };

  // The web view doesn't ask before it loads its first page, so that one is checked here.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another link is a reason to check again.
  useEffect(() => {
    isCTACheck(link && start);
  }, [link]);

  useEffect(() => {
    dispatch(isOnGamesScreen(true));
    return () => void dispatch(isOnGamesScreen(false));
  }, [dispatch]);

  useEffect(() => {
    if (!wantsOffer) return;
    dispatch(RouteActions.SubscribeGames());
    setWantsOffer(false);
  }, [dispatch, wantsOffer]);

  useEffect(() => {
    if (!shouldReload) return;
    browser.current?.reload();
    dispatch(shouldReloadGamesWebview(false));
  }, [dispatch, shouldReload]);

  return (
    <WebBrowser
      adPageTypeKey="Games"
      adZone={AdManager.resolveAdZone(adZone)}
      isCTACheck={isCTACheck}
      ref={browser}
      restrictedNavUrl={url}
      url={start}
    />
  );
};

// A swipe belongs to the game.
GamesScreen.navigationOptions = (): ScreenOptions => ({ gestureEnabled: false });
