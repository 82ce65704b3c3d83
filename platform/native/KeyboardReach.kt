package com.corla.platform

import android.view.ViewGroup
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Decides whether the keys of a keyboard come to what lies in a view. */
class KeyboardReach : Module() {
  override fun definition() = ModuleDefinition {
    AsyncFunction("setReachable") { view: Int, isReachable: Boolean ->
      // The toolkit's tags are the views' ids.
      appContext.findView<ViewGroup>(view)?.descendantFocusability =
        if (isReachable) ViewGroup.FOCUS_BEFORE_DESCENDANTS else ViewGroup.FOCUS_BLOCK_DESCENDANTS
    }.runOnQueue(Queues.MAIN)
  }
}
