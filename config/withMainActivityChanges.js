const { CodeGenerator, withMainActivity } = require('expo/config-plugins');

const STORE_LATEST_LINK = `  // Otherwise a link that reopens a closed app is lost, since the JavaScript isn't running yet.
  override fun onNewIntent(intent: android.content.Intent) {
    this.intent = intent
    super.onNewIntent(intent)
    com.klaviyo.analytics.Klaviyo.handlePush(intent)
  }`;

const HANDLE_ONCE = `    // Android delivers an old link or message again when it restores a closed app.
    val isFromHistory = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) intent.putExtra("com.corla.platform.TAKEN", true)
    else com.klaviyo.analytics.Klaviyo.handlePush(intent)`;

const MOVE_TO_BACKGROUND = `    // Otherwise Android closes the app, since it was opened by an activity alias.
    if (moveTaskToBack(false)) return`;

/** The added code. Each snippet is inserted `offset` lines after the line of the template that matches its `anchor`. */
const SNIPPETS = [
  {
    tag: 'keep-link',
    newSrc: STORE_LATEST_LINK,
    anchor: /^class MainActivity : ReactActivity/,
    offset: 1,
    comment: '  //',
  },
  {
    tag: 'taken-link',
    newSrc: HANDLE_ONCE,
    anchor: /super\.onCreate\(null\)/,
    offset: 0,
    comment: '    //',
  },
  {
    tag: 'stay-open',
    newSrc: MOVE_TO_BACKGROUND,
    anchor: /override fun invokeDefaultOnBackPressed/,
    offset: 1,
    comment: '    //',
  },
];

/**
 * Changes the Android project so that the app gets the latest link instead of the one that first started it, and
 * follows it once (see `platform/native/LaunchLink.kt`). An opened push message is reported once to the marketing
 * service, which queues it until it has started. "Back" at Home keeps the app running.
 */
module.exports = (config) =>
  withMainActivity(config, (project) => {
    for (const snippet of SNIPPETS) {
      const { contents } = CodeGenerator.mergeContents({ src: project.modResults.contents, ...snippet });
      project.modResults.contents = contents;
    }
    return project;
  });
