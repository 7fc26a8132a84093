import { type Auth, getReactNativePersistence } from '@firebase/auth';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { connect } from './connect';

let auth: Auth | undefined;

/** The identity provider's client. It keeps the signed-in reader across starts. */
export const identity = () => (auth ??= connect(getReactNativePersistence(AsyncStorage)));
