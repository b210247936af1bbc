const { default: withSharing } = require('expo-sharing/app.plugin');

// The plugin of expo-sharing builds its link from `scheme` and expects a single one, so it is shown only the first.
module.exports = (config) => {
  const { scheme } = config;
  const options = { android: { enabled: true, singleShareMimeTypes: ['text/plain'] } };
  return { ...withSharing({ ...config, scheme: scheme[0] }, options), scheme };
};
