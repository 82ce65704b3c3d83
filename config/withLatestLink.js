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
 * Changes the Android project so that the app gets the link by which it was last opened, and not the one that first
 * started it. The app follows each link only once: see `platform/native/LaunchLink.kt`.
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
