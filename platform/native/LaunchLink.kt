package com.corla.platform

import android.content.Intent
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/**
 * Tells a link that is yet to be followed from one that has been: the system hands out the latest again when the app
 * starts anew by itself, and when it comes back from the list of recent apps.
 */
class LaunchLink : Module() {
  override fun definition() = ModuleDefinition {
    /** True at the first call for each link. */
    AsyncFunction<Boolean>("take") {
      val intent = appContext.currentActivity?.intent ?: return@AsyncFunction false
      val isOld = intent.getBooleanExtra(TAKEN, false) ||
        intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
      intent.putExtra(TAKEN, true)
      return@AsyncFunction !isOld
    }
  }

  private companion object {
    const val TAKEN = "com.corla.platform.TAKEN"
  }
}
