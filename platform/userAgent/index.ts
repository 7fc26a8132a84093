import Constants from 'expo-constants';

/** How the platform's web views introduce themselves. */
export const getUserAgent = async (): Promise<string> => (await Constants.getWebViewUserAgentAsync()) ?? '';
