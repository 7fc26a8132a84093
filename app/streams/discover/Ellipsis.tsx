/*
 * Draws the button in the upper right corner of a tile, in white or in the standard drawing, and
 * passes its press on together with the tile's tracking.
 */
import { PlatformConstants } from '../../core/config';
import { useTranslation } from '../../i18n';
import { ThemeManager, useStyle } from '../../ui';
import { TrackedTouchable } from '../../ui/ui';
import type { Tracked } from './tileRules';

/**
 * In React Native the padding of one side wins over the general one. This makes 10 at the top and
 * right and 20 at the left and bottom, so the touch area reaches further into the tile than the
 * drawing.
 */
const STYLE = ThemeManager.defineComponent('Discover.ellipsis', {
  touchArea: { position: 'absolute', top: 0, right: 0, paddingTop: 10, paddingRight: 10, padding: 20 },
});

interface EllipsisProps extends Tracked {
  /** Of the tile that it belongs to. */
  name: string;
  isWhite: boolean;
  testID: string;
}

/** The second button of a tile, which lists the sections below. */
export const Ellipsis = ({ name, isWhite, press, ...tracking }: EllipsisProps) => {
  // What is left in tracking, the analytics and the testID, goes to the touchable unchanged.
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  const { VerticalEllipsis, VerticalEllipsisWhite } = PlatformConstants.instance.images;
  const Drawing = isWhite ? VerticalEllipsisWhite : VerticalEllipsis;
  return (
    <TrackedTouchable
      {...tracking}
      accessibilityLabel={`${t('View more')}: ${name}`}
      onPress={press}
      style={styles.touchArea}
    >
      {Drawing ? <Drawing /> : null}
    </TrackedTouchable>
  );
};
