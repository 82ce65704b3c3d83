package com.corla.platform

import android.graphics.Rect
import android.view.View
import androidx.core.view.ViewCompat
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Leads a screen reader through the app's views. */
class ReadingOrder : Module() {
  override fun definition() = ModuleDefinition {
    // Has it come to a view right after another one, wherever the first is drawn.
    AsyncFunction("readAfter") { view: Int, other: Int ->
      // The toolkit's tags are the views' ids.
      appContext.findView<View>(view)?.accessibilityTraversalAfter = other
    }.runOnQueue(Queues.MAIN)

    // Names the screen on show, which the reader tells when it changes.
    AsyncFunction("nameScreen") { name: String ->
      appContext.currentActivity?.window?.decorView?.let { ViewCompat.setAccessibilityPaneTitle(it, name) }
    }.runOnQueue(Queues.MAIN)

    // Scrolls to a view. The system gives the reader's focus to nothing that is out of sight.
    AsyncFunction("bringIntoSight") { view: Int ->
      appContext.findView<View>(view)?.run { requestRectangleOnScreen(Rect().also(::getDrawingRect), true) }
    }.runOnQueue(Queues.MAIN)
  }
}
