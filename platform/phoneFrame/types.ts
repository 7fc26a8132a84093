export type ReaderWish = { type: 'sign-in'; email: string; password: string } | { type: 'sign-out' };

/** The page around the phone's frame, where a development build lists the seeded readers. Elsewhere there is none. */
export interface PhoneFramePort {
  onWish: (listener: (wish: ReaderWish) => void) => void;
  /** Tells the list who is signed in. */
  showReader: (email: string | null) => void;
}
