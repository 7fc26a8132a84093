export const GRANTED = 'granted';

export type NotificationKind = 'alert' | 'badge' | 'sound';

export interface PermissionAnswer {
  /** Anything but "granted" is a no. */
  status: string;
  settings: Partial<Record<NotificationKind, boolean>>;
}

export interface NotificationPermissionPort {
  /** Asks the reader, unless the system knows the answer. */
  request: (kinds: NotificationKind[]) => Promise<PermissionAnswer>;
  /** The system's page for this app. */
  openSettings: () => Promise<void>;
}

export const answerOf = (isGranted: boolean, kinds: NotificationKind[]): PermissionAnswer => ({
  status: isGranted ? GRANTED : 'denied',
  settings: Object.fromEntries(kinds.map((kind) => [kind, isGranted])),
});
