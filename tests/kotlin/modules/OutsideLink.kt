import android.app.Activity
import android.content.ActivityNotFoundException
import android.content.ComponentName
import android.content.Intent
import android.content.pm.PackageManager
import com.corla.platform.OutsideLink
import expo.modules.kotlin.modules.AppContext

/** Simulates apps for these schemes. A link that names a package finds none. */
private class Apps(private vararg val schemes: String) : Activity() {
  val started = mutableListOf<Intent>()
  override val packageName = "com.corla.app"
  override val packageManager = object : PackageManager() {
    override fun findActivity(intent: Intent) =
      ComponentName(packageName, ".MainActivity").takeIf { Regex("corla:|https://shop.test").matchesAt(intent.data.toString(), 0) }
  }

  override fun startActivity(intent: Intent) {
    val isInstalled = schemes.any { intent.data.toString().startsWith(it) }
    if (!isInstalled || intent.`package` != null) throw ActivityNotFoundException()
    started += intent
  }
}

fun testOutsideLink() {
  val apps = Apps("bank:", "https:", "tel:")
  val open = OutsideLink().apply { appContext = AppContext(apps) }.definition().function
  val page = "S.browser_fallback_url=https%3A%2F%2Fbank.test"
  open("tel:123")
  open("intent://pay#Intent;scheme=bank;component=test.bank/.Admin;launchFlags=0x3;$page;SEL;end")
  open("intent://pay#Intent;scheme=purse;$page;end")
  open("intent://map.test#Intent;scheme=https;package=test.map;end")
  val opened = apps.started.map { it.data.toString() }
  check(opened == listOf("tel:123", "bank://pay", "https://bank.test", "https://map.test")) { "A page's links open $opened." }
  for (intent in apps.started) {
    val isHarmless = intent.component == null && intent.selector == null && intent.flags == Intent.FLAG_ACTIVITY_NEW_TASK
    check(isHarmless && Intent.CATEGORY_BROWSABLE in intent.categories) { "A page chooses what ${intent.data} starts." }
  }

  val own = "S.browser_fallback_url=https%3A%2F%2Fshop.test"
  val returned = listOf("intent://shop#Intent;scheme=corla;end", "intent://pay#Intent;scheme=purse;$own;end").map(open)
  check(returned == listOf("corla://shop", "https://shop.test")) { "Links of this app are returned as $returned." }
  check(apps.started.size == opened.size) { "A page's link comes back to this app as one from outside." }

  for (link in listOf("purse://pay", "intent://pay#Intent;scheme=purse;S.browser_fallback_url=file%3A%2F%2Fsecret;end")) {
    check(runCatching { open(link) }.isFailure) { "$link counts as opened." }
  }
}
