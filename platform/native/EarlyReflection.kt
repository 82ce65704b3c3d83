package com.corla.platform

import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlin.concurrent.thread

/**
 * Loads Kotlin's reflection on a thread of its own as the app starts. Its first use takes half a second and more, for which
 * the whole app would stand still at the first film.
 */
class EarlyReflection : Module() {
  override fun definition() = ModuleDefinition {
    OnCreate {
      thread { Pair::class.members }
    }
  }
}
