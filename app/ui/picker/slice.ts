import { carrying } from '../../core';
import type { KnownAction, MadeBy, RootState } from '../../core/types';

export const STATE_KEY = 'picker';

/** A field keeps its own data beside the words. */
export interface PickerItem {
  display: string;
}

/** Any key of the field's choosing. */
export type PickerName = string | number;

export interface PickerEntry {
  pickerListItems?: readonly PickerItem[];
  /** -1 while nothing is chosen. */
  selectedIndex?: number;
  /** The chosen item's words, or what the field showed when it opened the picker. */
  displayName?: string;
  picker?: PickerName;
}

type PickerState = Partial<Record<PickerName, PickerEntry>>;

declare module '../../core/types' {
  interface RootState {
    picker: PickerState;
  }
  interface Actions {
    picker: MadeBy<typeof PickerActions>;
  }
}

export const SET_UP_PICKER = 'picker/SET_UP_PICKER' as const;
export const SELECT_INDEX_FROM_PICKER = 'picker/SELECT_INDEX_FROM_PICKER' as const;
export const GET_PICKER = 'picker/GET_PICKER' as const;

export const PickerActions = {
  /** Comes before the route `ShowPicker`, so that the dialog finds its list. */
  setUpPicker: carrying(SET_UP_PICKER)<{
    items: readonly PickerItem[];
    pickerName: PickerName;
    displayName?: string;
    defaultIndex: number;
  }>,
  selectIndexFromPicker: carrying(SELECT_INDEX_FROM_PICKER)<{ index: number; pickerName: PickerName }>,
  /** Leaves the picker unset. */
  getPicker: carrying(GET_PICKER)<PickerName>,
};

export const reducer = (state: PickerState = {}, action: KnownAction): PickerState => {
  switch (action.type) {
    case SET_UP_PICKER: {
      const { items, pickerName, displayName, defaultIndex } = action.payload;
      return { ...state, [pickerName]: { pickerListItems: items, selectedIndex: defaultIndex, displayName } };
    }
    case SELECT_INDEX_FROM_PICKER: {
      const { index, pickerName } = action.payload;
      const entry = state[pickerName];
      const displayName = entry?.pickerListItems?.[index]?.display;
      return { ...state, [pickerName]: { ...entry, selectedIndex: index, displayName } };
    }
    case GET_PICKER:
      return { ...state, [action.payload]: { picker: action.payload } };
    default:
      return state;
  }
};

const NO_LIST: Record<string, never> = {};

export const PickerSelectors = {
  selectPicker: (name: PickerName) => (state: RootState) => state[STATE_KEY][name],
  selectSelectedIndex: (name: PickerName) => (state: RootState) => state[STATE_KEY][name]?.selectedIndex ?? -1,
  selectDisplayName: (name: PickerName) => (state: RootState) => state[STATE_KEY][name]?.displayName,
  /** An empty record, not a list, for a picker that isn't set up. */
  selectPickerList: (name: PickerName) => (state: RootState) => state[STATE_KEY][name]?.pickerListItems ?? NO_LIST,
};
