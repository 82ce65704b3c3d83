import android.content.Intent
import android.os.Bundle
import com.corla.app.MainActivity
import com.klaviyo.analytics.Klaviyo

private fun open(intent: Intent, savedState: Bundle? = null) =
  MainActivity().apply {
    this.intent = intent
    onCreate(savedState)
  }

private fun isHandled(intent: Intent) = intent.getBooleanExtra("com.corla.platform.TAKEN", false)

fun testMainActivity() {
  val first = Intent()
  val second = Intent()
  val app = open(first)
  app.onNewIntent(second)
  check(Klaviyo.handled == listOf(first, second)) { "Marketing misses a message that opens the app." }
  check(app.intent == second && !isHandled(first) && !isHandled(second)) { "A message's link does not open its screen." }

  val fromHistory = Intent(flags = Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY)
  open(second, Bundle())
  open(fromHistory)
  check(Klaviyo.handled.size == 2) { "A message is counted again when the app comes back." }
  check(isHandled(second) && isHandled(fromHistory)) { "A link is followed again when the app comes back." }

  app.invokeDefaultOnBackPressed()
  check(app.isBehind) { "\"Back\" at Home closes the app." }
}
