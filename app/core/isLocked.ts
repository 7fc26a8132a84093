interface Lockable {
  lockStatus?: { isLocked?: boolean };
}

/** For subscribers only, as is an article that doesn't say. What its card says counts before the loaded article. */
export const isLocked = (summary?: Lockable | null, article?: Lockable | null): boolean =>
  summary?.lockStatus?.isLocked ?? article?.lockStatus?.isLocked ?? true;
