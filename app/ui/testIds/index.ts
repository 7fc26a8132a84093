export { createIdFromPrefix } from './createId';
export * from './tables';
