/*
 * Keeps the content system's texts in the store, one entry per component id, and finds them by
 * name or path. The effects dispatch the actions made here, the reducer turns them into entries,
 * and the selectors search those entries. An entry exists from the first load request on, before
 * it has items, so readers have to cope with missing ones.
 */
import { childItems } from '../../records';
import type { KnownAction, MadeBy, RootState } from '../../types';

const STATE_KEY = 'component-info';

/** A text that editors keep in the content system. */
export interface ComponentInfoItem {
  /**
   * Matched exactly, case included; among siblings of the same name the first is found.
   */
  name: string;
  text?: string;
  description?: string;
  property1?: string;
  /**
   * Holds a text, not a boolean: on a deletion reason, "true" marks the one that readers word
   * themselves.
   */
  property2?: string;
  items?: ComponentInfoItem[];
}

export interface ComponentInfo {
  id?: string;
  items?: ComponentInfoItem[];
  isLoading: boolean;
  /**
   * Set by a failed load and cleared by the next request; it may stand beside items of an earlier
   * success.
   */
  error?: unknown;
  /**
   * Further fields of the server's answer are kept as they came.
   */
  [field: string]: unknown;
}

type ComponentInfoState = Record<string, ComponentInfo>;

/**
 * Adds this slice to the shared types. The key has to equal STATE_KEY, by which the selectors read
 * the state.
 */
declare module '../../types' {
  interface RootState {
    'component-info': ComponentInfoState;
  }
  interface Actions {
    componentInfo: MadeBy<typeof ComponentInfoActions>;
  }
}

/**
 * The literal types let the reducer tell from the type which payload it has.
 */
export const ComponentInfoTypes = {
  STATE_KEY,
  COMPONENT_LOAD: 'component-info/COMPONENT_LOAD',
  COMPONENT_LOAD_SUCCESS: 'component-info/COMPONENT_LOAD_SUCCESS',
  COMPONENT_LOAD_FAILED: 'component-info/COMPONENT_LOAD_FAILED',
  COMPONENT_REMOVE: 'component-info/COMPONENT_REMOVE',
  COMPONENT_REMOVE_SUCCESS: 'component-info/COMPONENT_REMOVED_SUCCESS',
  COMPONENT_LOAD_PROFILE_REASONS: 'component-info/COMPONENT_LOAD_PROFILE_REASONS',
} as const;

export const ComponentInfoActions = {
  componentLoad: (payload: string) => ({ type: ComponentInfoTypes.COMPONENT_LOAD, payload }),
  componentLoadSuccess: (payload: ComponentInfo & { id: string }) => ({
    type: ComponentInfoTypes.COMPONENT_LOAD_SUCCESS,
    payload,
  }),
  componentLoadFailed: (payload: { componentId: string; error: unknown }) => ({
    type: ComponentInfoTypes.COMPONENT_LOAD_FAILED,
    payload,
  }),
  componentRemove: (payload: string) => ({ type: ComponentInfoTypes.COMPONENT_REMOVE, payload }),
  componentRemoveSuccess: (payload: string) => ({ type: ComponentInfoTypes.COMPONENT_REMOVE_SUCCESS, payload }),
  LoadDeleteProfileReasonsComponent: () => ({ type: ComponentInfoTypes.COMPONENT_LOAD_PROFILE_REASONS }),
};

/** Components stand in the order in which they were first asked for; the search by name goes by it. */
export const componentInfoReducer = (
  state: ComponentInfoState = {},
  { type, payload }: KnownAction,
): ComponentInfoState => {
  switch (type) {
    case ComponentInfoTypes.COMPONENT_LOAD:
      // Keeps the earlier fields, so texts already loaded stay readable during a reload.
      return { ...state, [payload]: { ...state[payload], isLoading: true, error: undefined } };
    case ComponentInfoTypes.COMPONENT_LOAD_SUCCESS:
      // Replaces the whole entry: a field that the new answer lacks is gone.
      return { ...state, [payload.id]: { ...payload, isLoading: false, error: undefined } };
    case ComponentInfoTypes.COMPONENT_LOAD_FAILED:
      return {
        ...state,
        [payload.componentId]: { ...state[payload.componentId], isLoading: false, error: payload.error },
      };
    case ComponentInfoTypes.COMPONENT_REMOVE:
      // Object keys are texts, so the id is compared as one.
      return Object.fromEntries(Object.entries(state).filter(([id]) => id !== String(payload)));
    default:
      return state;
  }
};

/** The items as editors' rows come, at every depth without those that are none. */
export const readItems = (component: unknown): ComponentInfoItem[] =>
  childItems(component).map((item) => ({ ...(item as unknown as ComponentInfoItem), items: readItems(item) }));

export const componentNameForProfileDeletionReasons = 'ProfileDeletionReasons';

const named = (items: ComponentInfoItem[] | undefined, name: string | undefined) =>
  items?.find((item) => item.name === name);

const componentById = (state: RootState, id: string): ComponentInfo | undefined => state[STATE_KEY][id];

/**
 * Searches only the top items of each component, and the first match wins.
 */
const componentItemByName = (state: RootState, name: string) => {
  for (const { items } of Object.values(state[STATE_KEY])) {
    const item = named(items, name);
    if (item) return item;
  }
};

/** "LockedStates.Article" gives the deepest item that exists, so "LockedStates" when it has no "Article". */
const componentItemByPath = (state: RootState, path: string) => {
  // At most three names count: "A.B.C.D" is looked up as A, then B, then C.
  const [first = '', ...deeper] = path.split('.').slice(0, 3);
  // When the first name is unknown, the loop stops at once and the result is undefined.
  let found = componentItemByName(state, first);
  for (const name of deeper) {
    const item = named(found?.items, name);
    if (!item) break;
    found = item;
  }
  return found;
};

/**
 * For A, B marked "true" and C, this gives the regular reasons A and C and the other reason B. If
 * several are marked, the last one's text is taken and the rest appear in neither field.
 */
const getProfileDeletionReasonsComponent = (state: RootState) => {
  const component = componentById(state, state.config.componentInfo?.coreAppConfig ?? '');
  const reasons = named(component?.items, componentNameForProfileDeletionReasons)?.items ?? [];
  const isOther = ({ property2 }: ComponentInfoItem) => property2 === 'true';
  return {
    regularDeletionReasons: reasons.filter((reason) => !isOther(reason)).map(({ text = '' }) => text),
    otherDeletionReason: reasons.findLast(isOther)?.text ?? '',
  };
};

export const ComponentInfoSelectors = {
  componentById,
  componentItemByName,
  componentItemByPath,
  getProfileDeletionReasonsComponent,
};
