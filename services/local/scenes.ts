import type { Fault } from './control';

/** What a test or a person can ask of the twins by name: POST /reset {"scene": "slow-evening"}. */
export const scenes = {
  'ordinary-day': { about: 'An ordinary news day: full streams, a live event or two.' },
  'slow-evening': {
    about: 'Late on a quiet day: nothing new for hours, nothing live, and the content service takes a second or two.',
    faults: [{ service: 'content', delay: 1500 }],
  },
  'empty-site': { about: 'Every stream and list is empty.' },
  'service-down': { about: 'The content service answers 503.', faults: [{ service: 'content', status: 503 }] },
} satisfies Record<string, { about: string; faults?: Fault[] }>;

export type SceneName = keyof typeof scenes;
export const sceneFaults = (name: SceneName): Fault[] => (scenes[name] as { faults?: Fault[] }).faults ?? [];
