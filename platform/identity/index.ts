import { getReactNativePersistence } from '@firebase/auth';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { connect } from './connect';

export const identity = connect(getReactNativePersistence(AsyncStorage));

export type * from './types';
