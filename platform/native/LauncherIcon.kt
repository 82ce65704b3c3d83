package com.corla.platform

import android.content.ComponentName
import android.content.Intent
import android.content.pm.ActivityInfo
import android.content.pm.PackageManager
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/**
 * Changes the app's icon. Each icon has its own launcher entry, of which one is enabled: see
 * `config/withAppIcons.js`.
 */
class LauncherIcon : Module() {
  private val context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    AsyncFunction("setIcon") { name: String ->
      val entries = getEntries()
      val selected = entries.find { it.name.endsWith(".icon.$name") }
        ?: throw CodedException("The app has no icon named \"$name\".")
      // The new entry is enabled first: without any, the app would disappear from the home screen.
      setEnabled(selected, true)
      // Android closes an app when the launcher entry that opened it is disabled. Started again by its own class, the
      // activity belongs to no entry.
      appContext.currentActivity?.let { it.startActivity(Intent(it, it.javaClass)) }
      entries.filter { it != selected && isEnabled(it) }.forEach { setEnabled(it, false) }
    }
  }

  private fun getEntries(): List<ActivityInfo> {
    val flags = PackageManager.GET_ACTIVITIES or PackageManager.MATCH_DISABLED_COMPONENTS
    val activities = context.packageManager.getPackageInfo(context.packageName, flags).activities
    return activities.orEmpty().filter { it.name.contains(".icon.") }
  }

  private fun toComponent(entry: ActivityInfo) = ComponentName(context.packageName, entry.name)

  private fun isEnabled(entry: ActivityInfo): Boolean =
    when (context.packageManager.getComponentEnabledSetting(toComponent(entry))) {
      PackageManager.COMPONENT_ENABLED_STATE_DEFAULT -> entry.enabled
      PackageManager.COMPONENT_ENABLED_STATE_ENABLED -> true
      else -> false
    }

  private fun setEnabled(entry: ActivityInfo, isEnabled: Boolean) {
    val state =
      if (isEnabled) PackageManager.COMPONENT_ENABLED_STATE_ENABLED
      else PackageManager.COMPONENT_ENABLED_STATE_DISABLED
    context.packageManager.setComponentEnabledSetting(toComponent(entry), state, PackageManager.DONT_KILL_APP)
  }
}
