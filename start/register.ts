/*
 * Makes Zentora the app's root component, with React Native's log box silenced under test.
 */
import { registerRootComponent } from 'expo';
import { LogBox } from 'react-native';
import { Zentora } from './App';

if (__TEST__) LogBox.ignoreAllLogs();
registerRootComponent(Zentora);
