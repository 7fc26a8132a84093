// Never run: the type check reads it, and fails when one of these slips starts to compile.
import type { ReduxModule } from '../types';
import { createModuleWithThirdLevelPersistence } from './thirdLevel';

const parts = { epics: {}, attach: () => {} };

export const slices: ReduxModule = {
  ...parts,
  reducers: {},
  persistedStateKeys: ['featureGate'],
  // @ts-expect-error: a mistyped slice
  persistRules: { featureGaet: { leaveOut: ['token'] } },
};

createModuleWithThirdLevelPersistence({
  ...parts,
  stateKey: 'auth',
  reducers: { user: () => null },
  // @ts-expect-error: a mistyped part that must not be stored
  thirdLevelBlackListedPersistKeys: ['usr'],
  // @ts-expect-error: a mistyped part of the slice
  persistRules: { usr: { leaveOut: ['token'] } },
});
