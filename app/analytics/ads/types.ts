import type { StyleProp, ViewStyle } from 'react-native';
import type { AdSlotProps } from '../adConfig';

/** What a banner slot is given by the place where it stands. */
export interface AdEntryProps extends AdSlotProps {
  /** The ad unit path. */
  unit?: string;
  /** The web address of the page that the slot stands for. */
  contentUrl?: string;
  /** Has no height until a banner has come. */
  startsCollapsed?: boolean;
  /** False holds the request back. */
  autoLoad?: boolean;
  /** Under this key the slot's height outlives the slot. */
  cacheKey?: string;
  animate?: boolean;
  debugMode?: boolean;
  containerCustomStyles?: StyleProp<ViewStyle>;
  adCustomStyles?: StyleProp<ViewStyle>;
}
