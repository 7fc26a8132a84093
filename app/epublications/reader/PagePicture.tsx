import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { EditionPages } from '../../../platform/editions';
import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { getKeysTaken } from '../selectors';
import type { Size } from '../types';

const PAPER = { backgroundColor: '#fbf9f4' };

interface PagePictureProps {
  editionId: string;
  /** From 1. */
  page: number;
  size: Size;
  /** Otherwise it waits beside the screen. */
  isShown: boolean;
  onError: () => void;
}

/** Blank paper until its picture is there. A failure is told while the page is shown; each showing and each new key tries again. */
export const PagePicture = ({ editionId, page, size, isShown, onError }: PagePictureProps) => {
  const { t } = useTranslation('reader');
  const [uri, setUri] = useState<string>();
  const [attempt, setAttempt] = useState(0);
  const hasFailed = useRef(false);
  const keysTaken = useSelector(getKeysTaken);

  const fail = () => {
    if (hasFailed.current) return;
    hasFailed.current = true;
    setUri(undefined);
    if (isShown) onError();
  };
  const failToLoad = useEffectEvent((keysTakenBefore: number) => {
    // The key may have been replaced while the service refused it.
    if (keysTakenBefore !== keysTaken) setAttempt((count) => count + 1);
    else fail();
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the service may have refused the old key, so a new one (`keysTaken`) is a reason to try again.
  useEffect(() => {
    if (isShown && hasFailed.current) setAttempt((count) => count + 1);
  }, [isShown, keysTaken]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another `attempt` is a reason to load the page again.
  useEffect(() => {
    const loading = new AbortController();
    hasFailed.current = false;
    const opening = EditionPages.open(editionId, page, loading.signal).then(
      (picture) => {
        if (!loading.signal.aborted) setUri(picture.uri);
        return picture;
      },
      () => void (loading.signal.aborted || failToLoad(keysTaken)),
    );
    return () => {
      loading.abort();
      void opening.then((picture) => picture?.release());
    };
  }, [editionId, page, attempt]);

  return (
    <View style={[size, PAPER]}>
      {uri ? (
        <Image
          accessibilityLabel={t('Page {{ page }}', { page })}
          // Its small print must stay sharp when it is enlarged.
          allowDownscaling={false}
          cachePolicy="none"
          contentFit="contain"
          loading="eager"
          onError={fail}
          pointerEvents="none"
          source={uri}
          style={size}
        />
      ) : null}
    </View>
  );
};
