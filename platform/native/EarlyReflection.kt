package com.corla.platform

import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlin.concurrent.thread

/**
 * Loads Kotlin's reflection on its own thread as the app starts. Its first use takes half a second or more, and would
 * freeze the app when the marketing service starts, or at the first video.
 */
class EarlyReflection : Module() {
  override fun definition() = ModuleDefinition {
    OnCreate {
      thread { Pair::class.members }
    }
  }
}
