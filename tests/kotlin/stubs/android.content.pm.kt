package android.content.pm

import android.content.ComponentName
import android.content.Intent

class ActivityInfo(val name: String, val enabled: Boolean)

class PackageInfo(val activities: Array<ActivityInfo>?, val versionName: String? = null)

open class PackageManager {
  /** The result of `Intent.resolveActivity`: the activity that would start, if it is visible to this app. */
  open fun findActivity(intent: Intent): ComponentName? = null

  open fun getPackageInfo(packageName: String, flags: Int) = PackageInfo(null)

  open fun getComponentEnabledSetting(componentName: ComponentName) = COMPONENT_ENABLED_STATE_DEFAULT

  open fun setComponentEnabledSetting(componentName: ComponentName, newState: Int, flags: Int) {}

  companion object {
    const val GET_ACTIVITIES = 0x00000001
    const val MATCH_DISABLED_COMPONENTS = 0x00000200
    const val COMPONENT_ENABLED_STATE_DEFAULT = 0
    const val COMPONENT_ENABLED_STATE_ENABLED = 1
    const val COMPONENT_ENABLED_STATE_DISABLED = 2
    const val DONT_KILL_APP = 0x00000001
  }
}
