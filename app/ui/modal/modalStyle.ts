/*
 * Holds the themed styles that the dialog's frame and its close button share through one hook.
 */
import { Dimensions } from 'react-native';
import { useStyle } from '../theme/context';
import type { SheetEntry } from '../theme/sheetBuilder';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';

const { Colors } = Themed;

/**
 * Also subtracted from the window's height to cap the content, so margin and cap change together.
 */
export const CARD_MARGIN_TOP = 64;

const fill: SheetEntry = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 };

/**
 * `flex-end` keeps the card at the bottom, and the modal test finds the container by it. The
 * card's side margin is a twentieth of the window's width when this module loads: 20 for a width
 * of 400, besides the container's 8.
 */
const STYLE = ThemeManager.defineComponent('OrvoModalStyles', {
  container: { ...fill, justifyContent: 'flex-end', paddingHorizontal: 8 },
  backdrop: { ...fill, backgroundColor: Colors.modalBackdrop },
  content: {
    marginHorizontal: Dimensions.get('window').width / 20,
    backgroundColor: Colors.backgroundLight,
    borderRadius: 2,
    marginTop: CARD_MARGIN_TOP,
    flexShrink: 1,
  },
  fullScreenContent: { marginTop: 0, marginHorizontal: 0 },
  headerContainer: { paddingLeft: 20, flexDirection: 'row', justifyContent: 'space-between' },
  smallCloseButton: { alignSelf: 'flex-start', marginHorizontal: 4, paddingTop: 8, paddingRight: 8 },
  closeButton: { alignSelf: 'flex-start', marginHorizontal: 6 },
});

export const useModalStyle = () => useStyle(STYLE);
