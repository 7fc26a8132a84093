import { memo, useContext, useEffect, useState } from 'react';
import { Events } from '../app/core/events';
import { useDispatch, useSelector } from '../app/core/hooks';
import { completeBackgroundLoad, completeSplashAnimation } from '../app/core/loading/actions';
import { selectAppReadyForDisplay } from '../app/core/loading/slice';
import { selectAltAnimationName, splashAnimations, ThemeContext, ThemeManager, useTheme } from '../app/ui';
import { useHome } from './pieces';
import { SplashAnimation } from './SplashAnimation';
import { startUp } from './startup';

/** The splash until the app is ready for display and home can be drawn, the app itself from then on. */
export const AppLoading = () => {
  const dispatch = useDispatch();
  const isReady = useSelector(selectAppReadyForDisplay);
  useEffect(() => {
    Events.on(Events.STARTUP, () => dispatch(completeBackgroundLoad()));
    startUp();
    return () => {
      Events.un(Events.STARTUP);
      Events.emit(Events.SHUTDOWN, {});
    };
  }, [dispatch]);
  const home = useHome();
  return isReady && home ? home : <LoadingSplash />;
};

/** The first entry whose name holds the configured one; the choice stays for as long as the splash is shown. */
const useAltAnimation = () => {
  const name = useSelector(selectAltAnimationName) ?? '';
  const [animation, setAnimation] = useState(splashAnimations.alt);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a later name must not change the animation being played.
  useEffect(() => {
    const found = Object.entries(splashAnimations).find(([key]) => key.includes(name));
    if (found) setAnimation(found[1]);
  }, []);
  return animation;
};

const LoadingSplash = memo(function LoadingSplash() {
  const dispatch = useDispatch();
  const altAnimation = useAltAnimation();
  const { colors } = useTheme();
  const onComplete = () => dispatch(completeSplashAnimation());

  const theme = useContext(ThemeContext);
  useEffect(() => ThemeManager.compileSheets(theme), [theme]);

  useEffect(() => {
    if (!__TEST__) return;
    const timer = setTimeout(() => dispatch(completeSplashAnimation()), 100);
    return () => clearTimeout(timer);
  });

  if (__TEST__) return null;
  return (
    <SplashAnimation
      animation={splashAnimations.original}
      altAnimation={altAnimation}
      backgroundColor={colors.splashBackground}
      indicatorColor={colors.splashIndicator}
      onComplete={onComplete}
    />
  );
});
