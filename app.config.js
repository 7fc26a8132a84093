// Adds to app.json what it can't say itself: the web links that open the app, which follow from the deployment, and how
// much Android may keep.
const { AndroidConfig } = require('expo/config-plugins');
const { require: requireTypeScript } = require('tsx/cjs/api');

const { deployment } = requireTypeScript('./deployments/index.ts', __filename);
const { linkHosts } = requireTypeScript('./deployments/linkHosts.ts', __filename);

/** Android refuses every write once all that the app keeps passes this size. Without it that is 6 MB. */
const withRoomToKeep = AndroidConfig.BuildProperties.createBuildGradlePropsConfigPlugin(
  [{ propName: 'AsyncStorage_db_size_in_MB', propValueGetter: () => '50' }],
  'withRoomToKeep',
);

module.exports = ({ config: { plugins, ...rest } }) => {
  const config = { ...rest, plugins: [...plugins, withRoomToKeep] };
  const hosts = linkHosts(deployment);
  // Even an empty list of associated domains would make the simulator's build ask for a signature.
  if (!hosts.length) return config;
  const intentFilters = hosts.map((host) => ({
    action: 'VIEW',
    autoVerify: true,
    category: ['BROWSABLE', 'DEFAULT'],
    data: [{ scheme: 'https', host }],
  }));
  return {
    ...config,
    android: { ...config.android, intentFilters },
    ios: { ...config.ios, associatedDomains: hosts.map((host) => `applinks:${host}`) },
  };
};
