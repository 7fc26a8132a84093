// A door of its own: the set's table of names must not load with home.
export { GeneralIcon, type GeneralIconName, hasGeneralIcon } from './GeneralIcon';
