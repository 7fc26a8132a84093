import { record } from '../recorder';

// Stands in for the push SDK: its calls, told to the recorder.
export const pushwoosh = {
  setUserId: async (id: string | undefined) => record('push', 'setUserId', { id }),
  setTags: async (tags: Record<string, unknown>) => record('push', 'setTags', tags),
};
