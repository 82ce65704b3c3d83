const { CodeGenerator, withMainActivity } = require('expo/config-plugins');

const KEEP_LINK = `  // Otherwise a link that brings the app back after the system has closed it is lost: its scripts do not run yet.
  override fun onNewIntent(intent: android.content.Intent) {
    this.intent = intent
    super.onNewIntent(intent)
    com.klaviyo.analytics.Klaviyo.handlePush(intent)
  }`;

const COUNT_ONCE = `    // The system hands out an old link or message again when it brings back an app that was closed.
    val isFromHistory = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) intent.putExtra("com.corla.platform.TAKEN", true)
    else com.klaviyo.analytics.Klaviyo.handlePush(intent)`;

const STAY_OPEN = `    // Otherwise Android closes the app: what opens it is an entry of the home screen, and not the activity itself.
    if (moveTaskToBack(false)) return`;

/** The added code. Each part is inserted `offset` lines after the line of the template that matches its `anchor`. */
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
    newSrc: COUNT_ONCE,
    anchor: /super\.onCreate\(null\)/,
    offset: 0,
    comment: '    //',
  },
  {
    tag: 'stay-open',
    newSrc: STAY_OPEN,
    anchor: /override fun invokeDefaultOnBackPressed/,
    offset: 1,
    comment: '    //',
  },
];

/**
 * Changes the Android project so that the app gets the latest link instead of the one that first started it, and
 * follows it once (see `platform/native/LaunchLink.kt`). The opened message is also reported once to the marketing
 * service, which queues it until it has started. "Back" at Home keeps the app running.
 */
module.exports = (config) =>
  withMainActivity(config, (project) => {
    for (const part of PARTS) {
      const { contents } = CodeGenerator.mergeContents({ src: project.modResults.contents, ...part });
      project.modResults.contents = contents;
    }
    return project;
  });
