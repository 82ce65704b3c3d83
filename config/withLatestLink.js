const { CodeGenerator, withMainActivity } = require('expo/config-plugins');

const KEEP_LINK = `  // Otherwise a link that brings the app back after the system has closed it is lost: its scripts do not run yet.
  override fun onNewIntent(intent: android.content.Intent) {
    this.intent = intent
    super.onNewIntent(intent)
  }`;

const COUNT_AS_TAKEN = `    // The system hands out the first link again when it brings back an app that it had closed.
    if (savedInstanceState != null) intent?.putExtra("com.corla.platform.TAKEN", true)`;

/** What is added, and so many lines after which line of the template. */
const PARTS = [
  {
    tag: 'keep-link',
    newSrc: KEEP_LINK,
    anchor: /^class MainActivity : ReactActivity/,
    offset: 1,
    comment: '  //',
  },
  {
    tag: 'taken-link',
    newSrc: COUNT_AS_TAKEN,
    anchor: /super\.onCreate\(null\)/,
    offset: 0,
    comment: '    //',
  },
];

/**
 * Changes the Android project so that the app gets the link by which it was last opened, and not the one that first
 * started it. The app follows each link only once: see `platform/native/LaunchLink.kt`.
 */
module.exports = (config) =>
  withMainActivity(config, (project) => {
    for (const part of PARTS) {
      const { contents } = CodeGenerator.mergeContents({ src: project.modResults.contents, ...part });
      project.modResults.contents = contents;
    }
    return project;
  });
