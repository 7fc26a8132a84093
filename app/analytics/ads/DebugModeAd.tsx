/*
 * Draws a text panel that shows a slot's request beside its outcome. `AdEntry` hands it the same
 * unit, sizes and keywords as the banner, along with the slot's status and load time. The keywords
 * go through `customTargeting`, so the panel lists them merged, not as the pairs that came in.
 */
import { useContext, useState } from 'react';
import { Linking, Pressable, type StyleProp, Text, type ViewStyle } from 'react-native';
import { mobileAds } from '../../../platform/mobileAds';
import { prefixUrl } from '../../core';
import { useStyle } from '../../ui';
import type { AdKeywords } from '../adConfig';
import { AdContext } from './AdContext';
import { customTargeting } from './adParams';
import { AD_STYLE, DEBUG_STYLE } from './style';

interface DebugModeAdProps {
  keywords?: AdKeywords;
  adUnitID?: string;
  sizes?: string[];
  contentUrl?: string;
  ppid?: string;
  /**
   * Says that the slot has a height, not that it is on the screen.
   */
  isVisible: boolean;
  status: string;
  fullWidth?: boolean;
  loadTime: string;
  fixed?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * Goes by truthiness, so a missing property reads FALSE.
 */
const flag = (value: unknown) => (value ? 'TRUE' : 'FALSE');

/** By the letters alone: case and accents don't count. */
const sortKeywords = (one: string, other: string) => one.localeCompare(other, undefined, { sensitivity: 'base' });

/** What was asked for in a slot and what came, over the banner. */
export const DebugModeAd = (props: DebugModeAdProps) => {
  const {
    adUnitID = '',
    contentUrl = '',
    fixed,
    fullWidth,
    isVisible,
    loadTime,
    ppid = '',
    sizes = [],
    status,
  } = props;
  const styles = useStyle(DEBUG_STYLE);
  const { debugBlock } = useStyle(AD_STYLE);
  // Printed after "Context:". `AdEntry` draws nothing in a disabled context, so a panel within it
  // shows false here.
  const { disabled } = useContext(AdContext);
  // A long press doesn't also fire `onPress`, so showing the pairs never opens the debug menu.
  const [isOpen, setIsOpen] = useState(false);
  // A name given twice appears once, with its last value: `live` as false and later as `true`
  // shows `live=true`.
  const targeting = customTargeting(props.keywords);
  // Made anew on each render, so the sort below, which works in place, disturbs nothing else.
  const pairs = Object.entries(targeting).map(([key, value]) => `${key}=${value}`);
  // `GoogleAd` puts its content address through the same function, so the link opens the page that
  // the request names.
  const address = prefixUrl(contentUrl);
  return (
    <Pressable
      onLongPress={() => setIsOpen(!isOpen)}
      onPress={() => mobileAds.openDebugMenu(adUnitID)}
      style={[debugBlock, props.style]}
    >
      <Text style={styles.header}>{`GAM AD: ${targeting.adname ?? ''}`}</Text>
      <Text style={styles.text}>{adUnitID}</Text>
      <Text style={styles.text}>
        {'Content Url: '}
        <Text onPress={() => Linking.openURL(address)} style={styles.link}>
          {address}
        </Text>
      </Text>
      <Text style={styles.text}>{`PPID: ${ppid}`}</Text>
      <Text style={styles.text}>{`Fixed: ${flag(fixed)} | Size: ${sizes.join(', ')}`}</Text>
      <Text style={styles.text}>
        {`Visible: ${flag(isVisible)} | Context: ${disabled} | FullWidth: ${Boolean(fullWidth)} | Load Time: ${loadTime}`}
      </Text>
      <Text style={styles.text}>{`Status: ${status}`}</Text>
      <Text style={styles.text}>
        <Text style={styles.bold}>{'Key-values (long press to show/hide):\n'}</Text>
        {isOpen ? pairs.sort(sortKeywords).join('\n') : '…'}
      </Text>
    </Pressable>
  );
};
