// Never run: `npm run check` reads it, and fails when one of the marked mistakes compiles.
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { map } from 'rxjs';
import { carrying, plain } from './creators';
import { isOfType, ofType } from './ofType';
import type { Action, Effect, KnownAction, MadeBy } from './types';

const RENAME = 'typecheck/RENAME' as const;
const CLEAR = 'typecheck/CLEAR' as const;
const WITHOUT_AS_CONST = 'typecheck/WITHOUT_AS_CONST';

const creators = {
  rename: carrying(RENAME)<{ name: string }>,
  clear: plain(CLEAR),
  widened: () => ({ type: WITHOUT_AS_CONST }),
};

const counter = createSlice({
  name: 'typecheck',
  initialState: { count: 0 },
  reducers: {
    add: (state, { payload }: PayloadAction<{ step: number }>) => ({ count: state.count + payload.step }),
    reset: () => ({ count: 0 }),
  },
  extraReducers: (builder) => {
    builder.addMatcher(isOfType(RENAME), (state, { payload }) => {
      state.count = payload.name.length;
      // @ts-expect-error: a mistyped field in a slice
      state.count = payload.nmae.length;
    });
  },
});

declare module './types' {
  interface Actions {
    typecheck: MadeBy<typeof creators>;
    typecheckSlice: MadeBy<typeof counter.actions>;
  }
}

export const reducer = (state: string, { type, payload }: KnownAction): string => {
  switch (type) {
    case RENAME:
      // @ts-expect-error: a mistyped field
      return payload.name || payload.nmae;
    case counter.actions.add.type:
      // @ts-expect-error: a number is no text
      return payload.step;
    case CLEAR:
      // @ts-expect-error: it carries nothing
      return payload.name;
    // @ts-expect-error: nobody makes it
    case 'typecheck/RENAEM':
      return '';
    default:
      return state;
  }
};

export const effects: Effect[] = [
  (actions) =>
    actions.pipe(
      ofType(RENAME),
      map(({ payload }) => counter.actions.add({ step: payload.name.length })),
    ),
  (actions) => actions.pipe(ofType(counter.actions.reset.type), map(creators.clear)),
  (actions) =>
    actions.pipe(
      ofType(RENAME),
      // @ts-expect-error: a mistyped field
      map(({ payload }) => creators.rename({ name: payload.nmae })),
    ),
  (actions) =>
    actions.pipe(
      ofType(counter.actions.add.type),
      // @ts-expect-error: a mistyped field of a slice's action
      map(({ payload }) => counter.actions.add({ step: payload.setp })),
    ),
  (actions) =>
    actions.pipe(
      ofType(RENAME, counter.actions.add.type),
      // @ts-expect-error: only one of the two has it
      map(({ payload }) => creators.rename({ name: payload.name })),
    ),
  // @ts-expect-error: its creator's type is any text
  (actions) => actions.pipe(ofType(WITHOUT_AS_CONST)),
];

// @ts-expect-error: not narrowed
export const nameOf = ({ payload }: Action) => payload.name;

// @ts-expect-error: a mistyped field for a creator
creators.rename({ nmae: '' });
