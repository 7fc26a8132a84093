export const PushSelectors = {
  /** The id under which the push service knows this device; empty until it has registered. */
  getPushwooshHWID: (state: object) =>
    (state as { pushNotifications?: { hwid: string } }).pushNotifications?.hwid ?? '',
};
