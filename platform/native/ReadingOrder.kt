package com.corla.platform

import android.view.View
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Has a screen reader come to a view right after another one, wherever it is drawn. */
class ReadingOrder : Module() {
  override fun definition() = ModuleDefinition {
    AsyncFunction("readAfter") { view: Int, other: Int ->
      // The toolkit's tags are the views' ids.
      appContext.findView<View>(view)?.accessibilityTraversalAfter = other
    }.runOnQueue(Queues.MAIN)
  }
}
