// Adds to app.json what follows from the deployment: the web links that open the app.
const { require: requireTypeScript } = require('tsx/cjs/api');

const { deployment } = requireTypeScript('./deployments/index.ts', __filename);
const { linkHosts } = requireTypeScript('./deployments/linkHosts.ts', __filename);

module.exports = ({ config }) => {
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
