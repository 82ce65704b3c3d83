package com.corla.platform

import android.content.Intent
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/**
 * Tells the link that launches the app from one that has done so before: the system hands it out again when the app
 * starts anew by itself, and when it comes back from the list of recent apps.
 */
class LaunchLinkModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("LaunchLink")

    /** True at the first call for each launch. */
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
