module.exports = (api) => {
  const browser = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
    // The browser runs worklets as plain functions and needs no source text of them: 250 KB less.
    plugins: [['react-native-worklets/plugin', browser ? { omitNativeOnlyData: true, disableSourceMaps: true } : {}]],
  };
};
