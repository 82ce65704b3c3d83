import android.app.Activity
import android.content.ComponentName
import android.content.Intent
import android.content.pm.ActivityInfo
import android.content.pm.PackageInfo
import android.content.pm.PackageManager
import com.corla.platform.LauncherIcon
import expo.modules.kotlin.modules.AppContext

private const val ICON = "com.corla.app.icon."

/** Closes the app when the launcher entry that opened it is disabled, as Android does. */
private class Phone : PackageManager() {
  private val entries = listOf("Default", "autumn", "winter").map { ActivityInfo(ICON + it, it == "Default") }
  private val settings = mutableMapOf<String, Int>()
  private var openedBy = ICON + "Default"
  var isAppOpen = true

  val app = object : Activity() {
    override val packageManager = this@Phone

    override fun startActivity(intent: Intent) {
      openedBy = intent.component!!.cls
    }
  }

  fun listIcons() =
    entries.map { it.name }.filter { settings[it] == COMPONENT_ENABLED_STATE_ENABLED }

  override fun getPackageInfo(packageName: String, flags: Int) = PackageInfo(entries.toTypedArray())

  override fun getComponentEnabledSetting(componentName: ComponentName) =
    settings[componentName.cls] ?: COMPONENT_ENABLED_STATE_DEFAULT

  override fun setComponentEnabledSetting(componentName: ComponentName, newState: Int, flags: Int) {
    settings[componentName.cls] = newState
    if (settings[openedBy] == COMPONENT_ENABLED_STATE_DISABLED) isAppOpen = false
  }
}

fun testLauncherIcon() {
  val phone = Phone()
  val setIcon = LauncherIcon().apply { appContext = AppContext(phone.app) }.definition().function
  for (name in listOf("autumn", "winter", "Default")) {
    setIcon(name)
    check(phone.isAppOpen) { "The app closes when the icon \"$name\" is chosen." }
    check(phone.listIcons() == listOf(ICON + name)) { "With \"$name\", the home screen has ${phone.listIcons()}." }
  }
}
