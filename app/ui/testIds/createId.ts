import { device } from '../../../platform/device';

const packageIdentifier = device.facts().bundleId;

/** The test identifier of a control: a name from the tables, and what tells it from its like. */
export const createIdFromPrefix = (name: string, suffix = '') =>
  `${packageIdentifier}:id/${name}${suffix}`.replaceAll(' ', '');
