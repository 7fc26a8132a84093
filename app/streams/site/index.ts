// Which site and section home shows, for navigation, which stands below the rest of `streams`.
export { childPages, isMainSite } from './pages';
export {
  ContentTabConstants,
  contentTabsState,
  pageChange,
  SELECT_SITE,
  selectedIndex,
  selectSite,
  setIndex,
} from './slices';
