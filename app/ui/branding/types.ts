export interface AlternativeBrandingState {
  /** Which splash animation the next start shows when the app wears its alternative branding. */
  alternativeAnimationName: string;
}

declare module '../../core/types' {
  interface RootState {
    alternativeBranding: AlternativeBrandingState;
  }
}
