const { withMainActivity } = require('expo/config-plugins');

const ACTIVITY = 'class MainActivity : ReactActivity() {\n';

const KEEP_LINK = `  // Otherwise a link that brings the app back after the system has closed it is lost: its scripts do not run yet.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`;

const CREATE = '    super.onCreate(null)\n';

const COUNT_AS_TAKEN = `    // The system hands out the first link again when it brings back an app that it had closed.
    if (savedInstanceState != null) intent?.putExtra("com.corla.platform.TAKEN", true)
`;

/**
 * Has the system hand out the link that the app was opened by last, not the one by which it was first started, and each
 * only once: see `platform/native/LaunchLink.kt`.
 */
module.exports = (config) =>
  withMainActivity(config, (project) => {
    const { contents } = project.modResults;
    for (const place of [ACTIVITY, CREATE]) {
      if (!contents.includes(place)) throw new Error('The main activity of the template has another form.');
    }
    project.modResults.contents = contents
      .replace(ACTIVITY, ACTIVITY + KEEP_LINK)
      .replace(CREATE, COUNT_AS_TAKEN + CREATE);
    return project;
  });
