/** The developer menu of a development build. */
export interface DevMenuPort {
  addItem: (title: string, onPress: () => void) => void;
  setRemoteDebugging: (isOn: boolean) => void;
}
