import { DevSettings, NativeModules } from 'react-native';
import type { DevMenuPort } from './types';

export const devMenu: DevMenuPort = {
  addItem: (title, onPress) => DevSettings.addMenuItem(title, onPress),
  // The debugger attaches to the running app and has no switch: what ends its session is a reload.
  setRemoteDebugging: (isOn) => (isOn ? NativeModules.DevSettings?.openDebugger?.() : DevSettings.reload()),
};
