import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones read a dialog from its first words on, and ask for no name. */
export const useDialogName = (): RefObject<View | null> | undefined => undefined;
