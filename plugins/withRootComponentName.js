const { withMainActivity } = require('expo/config-plugins');

// The Android host starts the component that the entry registers under "orva".
module.exports = (config) =>
  withMainActivity(config, (activity) => {
    const renamed = activity.modResults.contents.replace(
      /getMainComponentName\(\): String = "[^"]*"/,
      'getMainComponentName(): String = "orva"',
    );
    if (!renamed.includes('"orva"')) throw new Error('MainActivity names no root component');
    activity.modResults.contents = renamed;
    return activity;
  });
