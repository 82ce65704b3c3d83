package com.corla.platform

import android.view.ViewGroup
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Sets whether the keyboard's focus can reach the content of a view. */
class KeyboardReach : Module() {
  override fun definition() = ModuleDefinition {
    AsyncFunction("setReachable") { view: Int, isReachable: Boolean ->
      // React tags are the ids of native views.
      appContext.findView<ViewGroup>(view)?.descendantFocusability =
        if (isReachable) ViewGroup.FOCUS_BEFORE_DESCENDANTS else ViewGroup.FOCUS_BLOCK_DESCENDANTS
    }.runOnQueue(Queues.MAIN)
  }
}
