export { setHasSeenATTModalAction, setLocalStoreLoadedAction } from './slice';
export type { ProfileState } from './types';
