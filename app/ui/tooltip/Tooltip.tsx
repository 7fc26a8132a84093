/*
 * Draws a question mark badge that opens a bubble of text in a transparent modal. A press measures
 * the badge in the window, and the measured point both opens the modal and places the arrow and
 * the bubble. A full-screen pressable behind them, or the system's back request, clears the point
 * and so closes it.
 */
import { type ReactNode, useRef, useState } from 'react';
import { Modal, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useTranslation } from '../../i18n';
import { Touchable } from '../controls/Touchable';
import { MOST_GROWTH } from '../controls/textGrowth';
import { useCloseOnLeave } from '../modal/useCloseOnLeave';
import { useStyle } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';

const { Colors, FontSizes, FontStyles } = Themed;

const WIDEST = 310;
const MARGIN = 16;
/**
 * Side of a square that is turned by 45 degrees. Its corner rises about 8.5 above the bubble,
 * which fits in the gap of 12, and its lower half blends into the bubble of the same colour.
 */
const ARROW = 12;
/** From the badge down to the bubble. */
const GAP = 12;

/**
 * The touch area is larger than the badge, 44 against 24, so the small mark is easier to hit.
 */
const STYLE = ThemeManager.defineComponent('Tooltip', {
  touchArea: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  badge: { width: 24, height: 24, borderRadius: 12, justifyContent: 'center', backgroundColor: Colors.accentSecondary },
  mark: { ...FontStyles.bold, fontSize: FontSizes.h5, color: Colors.textLight, textAlign: 'center' },
  arrow: { position: 'absolute', width: ARROW, height: ARROW, backgroundColor: Colors.primaryDark },
  bubble: {
    position: 'absolute',
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 4,
    backgroundColor: Colors.primaryDark,
  },
  text: { ...FontStyles.regular, fontSize: FontSizes.medium, lineHeight: 20, color: Colors.textLight },
});

/** A question mark that shows a few words below itself, until the next tap. */
export const Tooltip = ({ children }: { children: ReactNode }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('components');
  const window = useWindowDimensions();
  // Measuring needs a real native view, which is why the badge below is marked as not collapsable.
  const badge = useRef<View>(null);
  // Undefined means closed; otherwise the middle of the bubble's top edge as seen from the badge.
  const [tip, setTip] = useState<{ x: number; y: number }>();

  // The position arrives in a callback, so the modal opens after the measurement. A 24 wide badge
  // at 100, 200 gives x 112 and y 236.
  const open = () =>
    badge.current?.measureInWindow((x, y, width, height) => setTip({ x: x + width / 2, y: y + height + GAP }));
  const close = () => setTip(undefined);
  useCloseOnLeave(close);

  // Leaves a margin on both sides of a narrow window: 320 gives 288, while 390 gives the full 310.
  const width = Math.min(WIDEST, window.width - 2 * MARGIN);
  // Centres the bubble under the badge but keeps it within the margins. In a window of 390 the
  // left edge stays between 16 and 64: a badge at 40 would give -115 and gets 16, one at 370 would
  // give 215 and gets 64.
  const leftFor = (x: number) => Math.max(MARGIN, Math.min(x - width / 2, window.width - MARGIN - width));
  return (
    <>
      <Touchable
        accessibilityLabel={t('More about this')}
        accessibilityRole="button"
        onPress={open}
        style={styles.touchArea}
      >
        <View collapsable={false} ref={badge} style={styles.badge}>
          <Text allowFontScaling={false} style={styles.mark}>
            ?
          </Text>
        </View>
      </Touchable>
      {tip ? (
        <Modal
          aria-label={t('More about this')}
          navigationBarTranslucent
          onRequestClose={close}
          statusBarTranslucent
          transparent
        >
          <Pressable
            accessibilityLabel={t('Close')}
            accessibilityRole="button"
            onPress={close}
            style={StyleSheet.absoluteFill}
          />
          <View
            style={[
              styles.arrow,
              { left: tip.x - ARROW / 2, top: tip.y - ARROW / 2, transform: [{ rotate: '45deg' }] },
            ]}
          />
          <View style={[styles.bubble, { left: leftFor(tip.x), top: tip.y, width }]}>
            <Text maxFontSizeMultiplier={MOST_GROWTH} style={styles.text}>
              {children}
            </Text>
          </View>
        </Modal>
      ) : null}
    </>
  );
};
