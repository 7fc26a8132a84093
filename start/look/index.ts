import type { ComponentType } from 'react';

/** A page that stands in place of the app, for pictures and measurements. Only the browser build has any. */
export const LookPage = undefined as ComponentType | undefined;
