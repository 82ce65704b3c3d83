package com.corla.platform

import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/**
 * Recognizes links that were already followed, since Android returns the latest link again after a restart. Links from
 * before the app was closed are marked when it opens (`config/withMainActivityChanges.js`).
 */
class LaunchLink : Module() {
  override fun definition() = ModuleDefinition {
    /** Returns true at the first call for each link. */
    AsyncFunction<Boolean>("take") {
      val intent = appContext.currentActivity?.intent ?: return@AsyncFunction false
      val isOld = intent.getBooleanExtra(TAKEN, false)
      intent.putExtra(TAKEN, true)
      return@AsyncFunction !isOld
    }
  }

  private companion object {
    const val TAKEN = "com.corla.platform.TAKEN"
  }
}
