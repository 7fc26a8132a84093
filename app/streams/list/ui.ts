// What a row of a stream may use: `streams/ui.ts` loads every row.
export { VisibilityContext, VisibilityListener } from './visibility';
