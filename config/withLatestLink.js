const { withMainActivity } = require('expo/config-plugins');

const ACTIVITY = 'class MainActivity : ReactActivity() {\n';

const KEEP_LINK = `  // Otherwise a link that brings the app back after the system has closed it is lost: its scripts do not run yet.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`;

/** Has the system hand out the link that the app was opened by last, not the one by which it was first started. */
module.exports = (config) =>
  withMainActivity(config, (project) => {
    const { contents } = project.modResults;
    if (!contents.includes(ACTIVITY)) throw new Error('The main activity of the template has another form.');
    project.modResults.contents = contents.replace(ACTIVITY, ACTIVITY + KEEP_LINK);
    return project;
  });
