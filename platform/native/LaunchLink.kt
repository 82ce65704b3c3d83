package com.corla.platform

import android.content.Intent
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/**
 * Recognises links that were already followed. Android gives the app its latest link again after a restart, and when
 * the app is opened from the list of recent apps.
 */
class LaunchLink : Module() {
  override fun definition() = ModuleDefinition {
    /** Gives true at the first call for each link. */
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
