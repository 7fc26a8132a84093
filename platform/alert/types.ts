export interface AlertButton {
  text: string;
  onPress?: () => void;
  /** "cancel" is also what Escape and the back button press. */
  style?: 'default' | 'cancel' | 'destructive';
}

/** Asks or tells the reader something, over everything else. At most three buttons; without any it has "OK". */
export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[]) => void;

/** A title of several lines that stands alone, such as a record in JSON, is set as running text. */
export const isListing = (title: string, message?: string) => !message && title.includes('\n');

/** The button that counts as pressed when the alert is dismissed: the one that cancels, or the only one. */
export const wayOut = (buttons: AlertButton[] = []) =>
  buttons.length === 1 ? buttons[0] : buttons.find(({ style }) => style === 'cancel');
