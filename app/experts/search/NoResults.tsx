import { useSelector } from '../../core';
import { Empty } from '../../streams/ui';
import { SearchEmpty } from '../SearchEmpty';
import { getSearchHasFailed, isFirstPageMissing } from '../selectors';
import { useSearchAgain } from './useSearchAgain';

/** In place of questions or articles. Both follow the search for questions, and fail with it. */
export const NoResults = (props: { hasSearchTerm: boolean; isLoading: boolean }) => {
  const hasFailed = useSelector((state) => getSearchHasFailed(state) && isFirstPageMissing(state));
  const searchAgain = useSearchAgain();
  return hasFailed ? <Empty reloadHandler={searchAgain} /> : <SearchEmpty {...props} />;
};
