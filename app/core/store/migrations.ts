/*
 * Brings a stored root record up to the shape that the current slices expect. `migrate` sets
 * redux-persist's own `_persist` entry aside, takes the written version from it, and passes the
 * slices through the later migrations in rising order, each working on what the one before
 * returned. A migration builds a new record and leaves the one it was given unchanged. Slices that
 * no migration names pass through untouched.
 */
import type { PersistedState } from 'redux-persist';

// The root record as it was stored, slice by slice, whatever its version.
type StoredRecord = Record<string, unknown>;
type Migration = (record: StoredRecord) => StoredRecord;

const isRecord = (value: unknown) => typeof value === 'object' && value !== null;
/**
 * Spreading a stored text would copy its characters as members, so whatever isn't an object gives
 * no fields.
 */
const fieldsOf = (value: unknown) => (isRecord(value) ? value : {});

const searchStream = {
  name: 'search',
  type: 'search',
  query: '',
  pagingAnalyticsProps: { analyticsName: 'search_page', analyticsParams: { query: '' } },
  refreshAnalyticsProps: { analyticsName: 'search_refresh', analyticsParams: { query: '' } },
};

const emptyExperts = () => ({
  isLoading: false,
  isSearching: false,
  experts: [],
  site: undefined,
  expertGroups: [],
  searchTerm: '',
  searchIsLoading: false,
  searchResults: [],
  canLoadMoreSearchResults: true,
  pageNumber: 1,
  searchBarIndex: 0,
  searchStream,
  loadingQuestions: false,
  expertQuestionsByPermatitle: {},
  questionsByPermatitle: {},
  questionsByPermatitleFailedList: [],
  submitQuestionForm: { loading: false, expertId: '', expertType: '' },
  recentQAByPermatitle: {},
});

const resetEditions: Migration = (record) => ({
  ...record,
  'e-publications': {
    ...fieldsOf(record['e-publications']),
    bookmarks: [],
    downloads: [],
    deviceOrientation: 'PORTRAIT',
    currentEditionDetails: {
      editionId: '',
      currentPageNumber: -1,
      pageCount: 0,
      downloadInstruction: 'none',
      dpsEnabled: true,
    },
    thumbnailURLStringsForDownloadedEditions: {},
    thumbnailURLStringsForDownloadedPages: {},
    thumbnailURLStringsForBookmarkedPublications: {},
    thumbnailURLStringsForBookmarkedEditions: {},
    thumbnailURLStringsForBookmarkedPages: {},
  },
});

/** What each stored version changed, by its number. Old phones still hold any of them: never edit one, add the next. */
export const migrations: Record<number, Migration> = {
  1: ({ userCountdowns: _, ...record }) => record,
  2: (record) => ({ ...record, experts: { ...fieldsOf(record.experts), recentQAByPermatitle: {} } }),
  3: (record) => ({ ...record, experts: emptyExperts() }),
  4: (record) => ({ ...record, 'component-info': {} }),
  5: resetEditions,
  // Emptying the slice makes 7 more than a repeat of 5: a record from before 6 ends with just the
  // reset members, while one written at 6 keeps its other members beside them.
  6: (record) => ({ ...record, 'e-publications': {} }),
  7: resetEditions,
  8: (record) => ({
    ...record,
    subs: {
      ...fieldsOf(record.subs),
      promotion: {
        promoCode: '',
        promotionValidation: { success: false },
        eligible: { user: false, completed: false },
        errors: {},
      },
    },
  }),
  // Both slices are replaced whole, so nothing that 8 put into `subs.promotion` is carried over.
  9: (record) => ({
    ...record,
    subs: { bankInformation: {}, isEditingSubs: false },
    subscription: {
      productId: '',
      ratePlanId: '',
      apiError: { numberOfRetries: {}, max_retries: 3 },
      task: { working: false, statusText: '' },
      autoRegisterEmail: '',
      cancelReasons: {},
      requirePassword: false,
      showSuccessfulSubscribe: false,
      promotion: {
        promoCode: '',
        eligible: { success: false, completed: false },
        promotionValidation: { success: false },
        errors: {},
      },
    },
  }),
  // Without readable bookmarks the slice starts afresh.
  10: ({ bookmarks, ...record }) =>
    isRecord(bookmarks) ? { ...record, bookmarks: { savedBookmarks: bookmarks } } : record,
};

/**
 * Has to be the highest number in `migrations`: the loop in `migrate` stops here, so a higher one
 * would not run.
 */
export const STORED_VERSION = 10;

/** Runs what a record has missed since it was written. One from a later app is used as it is. */
export const migrate = (stored: PersistedState | undefined): PersistedState | undefined => {
  if (!stored) return stored;
  const { _persist, ...slices } = stored as StoredRecord & { _persist?: { version?: number } };
  // redux-persist writes -1 for "no version".
  const written = typeof _persist?.version === 'number' ? _persist.version : -1;
  let record: StoredRecord = slices;
  for (let version = 1; version <= STORED_VERSION; version++) {
    // A record written at 8 runs 9 and 10, one without a version runs them all, and one written at
    // 11 runs none. A number that has no migration leaves the record as it is.
    if (version > written) record = migrations[version]?.(record) ?? record;
  }
  return { ...record, _persist } as unknown as PersistedState;
};
