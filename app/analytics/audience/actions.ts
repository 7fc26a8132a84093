export const SET_AUDIENCE_SEGMENTS = 'lotame/SET_AUDIENCE_SEGMENTS';

/** The groups of readers that the audience service counts this one among. */
export const setAudienceSegmentsAction = (payload: { Audience: { id: string }[] }) => ({
  type: SET_AUDIENCE_SEGMENTS,
  payload,
});
