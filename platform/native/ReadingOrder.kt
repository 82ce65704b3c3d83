package com.corla.platform

import android.graphics.Rect
import android.view.View
import androidx.core.view.ViewCompat
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Controls the order in which a screen reader visits the app's views. */
class ReadingOrder : Module() {
  override fun definition() = ModuleDefinition {
    // Makes it visit a view right after `anchor`, even if they are rendered far apart.
    AsyncFunction("readAfter") { view: Int, anchor: Int ->
      // React tags are the ids of native views.
      appContext.findView<View>(view)?.accessibilityTraversalAfter = anchor
    }.runOnQueue(Queues.MAIN)

    // Sets the name of the visible screen, which the reader announces when it changes.
    AsyncFunction("nameScreen") { name: String ->
      appContext.currentActivity?.window?.decorView?.let { ViewCompat.setAccessibilityPaneTitle(it, name) }
    }.runOnQueue(Queues.MAIN)

    // Scrolls to a view, since the reader's focus can't move to one that is out of view.
    AsyncFunction("scrollIntoView") { view: Int ->
      appContext.findView<View>(view)?.run { requestRectangleOnScreen(Rect().also(::getDrawingRect), true) }
    }.runOnQueue(Queues.MAIN)
  }
}
