export const SET_CORRELATOR = 'ads/SET_CORRELATOR';

/** Renewed for each page view and each refreshed stream. */
export const setCorrelator = () => ({ type: SET_CORRELATOR });
