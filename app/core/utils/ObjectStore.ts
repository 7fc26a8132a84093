import AsyncStorage from '@react-native-async-storage/async-storage';
import { redactError } from '../../../platform/redact';

/** Small values of single screens, kept on the device as JSON. */
export const ObjectStore = {
  /** The kept value, or the fallback when there is none or only an empty one. */
  async get<T>(key: string, fallback: T): Promise<T | undefined> {
    try {
      return JSON.parse((await AsyncStorage.getItem(key)) ?? 'null') || fallback;
    } catch (error) {
      console.warn(`${key} could not be read`, redactError(error));
      return undefined;
    }
  },
  async set(key: string, value: unknown): Promise<void> {
    let text: string | undefined;
    try {
      text = JSON.stringify(value);
    } catch (error) {
      console.warn(`${key} can not be kept`, redactError(error));
    }
    if (text !== undefined) await AsyncStorage.setItem(key, text);
  },
};
