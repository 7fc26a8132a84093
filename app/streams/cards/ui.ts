// For what stands inside an article, which can't load all of `streams/ui.ts`.
export { ForSubscribers } from './badges';
