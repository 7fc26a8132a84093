export interface PushUserData {
  notificationType?: string;
  articleId?: string;
}

/** A notification as the SDK reports it: `title` and `userdata` on Android, `aps` and `u` on iOS. */
export interface PushEvent {
  title?: string;
  message?: string;
  userdata?: PushUserData;
  aps?: { alert?: string | { title?: string; body?: string } };
  /** The user data as JSON. */
  u?: string;
}

export type PushEventName = 'pushOpened' | 'pushReceived';

export interface PushPort {
  init: (application: { project_number: string; pw_appid: string }) => void;
  /** Android only: a new notification stands beside the earlier ones and not in their place. */
  setMultiNotificationMode: (isOn: boolean) => void;
  /** From now on messages arrive. */
  register: () => void;
  setUserId: (id: string | undefined) => Promise<void>;
  /** Laid over the device's earlier tags; those set before registering count too. */
  setTags: (tags: Record<string, unknown>) => Promise<void>;
  getHwid: () => Promise<string>;
  /** Empty when the device isn't registered. */
  getPushToken: () => Promise<string>;
  /** A notification that was opened before there was a listener waits for it. */
  addListener: (name: PushEventName, listener: (event: PushEvent) => void) => { remove: () => void };
}

/** A message as the push service sends it. */
export type PushMessage = Pick<PushEvent, 'title' | 'message' | 'userdata'>;

/** Where the system shows notifications. */
export interface Tray {
  show: (message: PushMessage, options: { replaces: boolean }) => void;
  /** Also told of the press that started the app. */
  onPress: (listener: (message: PushMessage) => void) => void;
}

/** Hands on the data of each event of a server's stream, and joins it again when it breaks. */
export type Listen = (address: string, onData: (data: string) => void) => void;
