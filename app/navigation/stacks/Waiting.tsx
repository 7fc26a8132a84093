/*
 * Lies over the app as long as `heldRequests` has entries, and its back button gives them all up.
 * Once `laterPiece` is there, the effect empties the list and hands the requests to `navigateTo`
 * in their order.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { laterPiece } from '../../core';
import { PlatformConstants } from '../../core/config';
import { AwaitLaterPiece, HeaderBackButton } from '../../ui/ui';
import { heldRequests } from '../heldRequests';
import { navigateTo } from '../service';

const dropAll = () => heldRequests.fill([]);

/** Covers the app while a screen that was asked for is on its way, and opens it when the navigator has it. */
export const Waiting = () => {
  const held = heldRequests.useValue();
  const isThere = laterPiece.useValue().status === 'there';
  const { top } = useSafeAreaInsets();

  useEffect(() => {
    if (!isThere || held.length === 0) return;
    // Emptied before the loop, which goes on with its own `held`. Clearing afterwards would also
    // lose a request that is held anew meanwhile.
    dropAll();
    for (const request of held) navigateTo(request);
  }, [isThere, held]);

  if (held.length === 0) return null;
  return (
    <View aria-label={PlatformConstants.instance.name} aria-modal role="dialog" style={StyleSheet.absoluteFill}>
      <AwaitLaterPiece>
        <View style={{ marginTop: top, height: 56, flexDirection: 'row', alignItems: 'center' }}>
          <HeaderBackButton onPress={dropAll} />
        </View>
      </AwaitLaterPiece>
    </View>
  );
};
