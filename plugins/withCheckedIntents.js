const { withMainActivity } = require('expo/config-plugins');

const ON_CREATE = 'override fun onCreate(savedInstanceState: Bundle?) {\n';
const ON_NEW_INTENT = `override fun onNewIntent(intent: android.content.Intent) {
    com.orva.phone.ActivityIntents.onNewIntent(this, intent)
    super.onNewIntent(intent)
  }
`;

/** The checks are Kotlin code in `modules/orva-phone`. They must run before `super` hands the intent to the packages. */
module.exports = (config) =>
  withMainActivity(config, (activity) => {
    const { contents } = activity.modResults;
    if (!contents.includes(ON_CREATE)) throw new Error('MainActivity has no onCreate');
    activity.modResults.contents = contents.replace(
      ON_CREATE,
      `${ON_NEW_INTENT}\n  ${ON_CREATE}    com.orva.phone.ActivityIntents.onCreate(this, savedInstanceState)\n`,
    );
    return activity;
  });
