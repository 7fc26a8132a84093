// The entry of the piece that loads during the splash: the navigator and home.
import { useEffect } from 'react';
import { createSlot, laterPiece, type RootState, redactError, useSelector } from '../../app/core';
import { getStreams } from '../../app/streams';
import { AppNavigator } from '../AppNavigator';
import { homeScreens } from '../screens/home';

const screens = createSlot(homeScreens);
let isAsked = false;

const ask = async () => {
  if (isAsked) return;
  isAsked = true;
  laterPiece.fill({ status: 'coming', ask });
  try {
    const { evaluate } = await import('./later.web');
    screens.fill(await evaluate());
    laterPiece.fill({ status: 'there', ask });
    performance.mark('later piece');
  } catch (error) {
    console.error('The later piece could not be loaded', redactError(error));
    isAsked = false;
    laterPiece.fill({ status: 'failed', ask });
  }
};
laterPiece.fill({ status: 'coming', ask });

/** Milliseconds in which home has network and processor to itself: after its first articles, or without any. */
const AFTER_ARTICLES = 300;
const AT_THE_LATEST = 4000;

const hasArticles = (state: RootState) =>
  Object.values(getStreams(state).streams).some((stream) => stream?.articles.length);

export const Home = () => {
  const wait = useSelector(hasArticles) ? AFTER_ARTICLES : AT_THE_LATEST;
  useEffect(() => {
    const timer = setTimeout(ask, wait);
    return () => clearTimeout(timer);
  }, [wait]);
  return <AppNavigator screens={screens.useValue()} />;
};
