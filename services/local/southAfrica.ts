/**
 * Tells calendar dates in South Africa, which keeps UTC+2 all year round.
 */
export const TIME_ZONE = 'Africa/Johannesburg';
const HOUR = 3600_000;

/** The date there, as 2026-12-31. */
export const dateAt = (time: number) => new Date(time + 2 * HOUR).toISOString().slice(0, 10);
export const dayFromNow = (days = 0) => dateAt(Date.now() + days * 24 * HOUR);
