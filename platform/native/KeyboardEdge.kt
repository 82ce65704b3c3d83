package com.corla.platform

import android.graphics.Rect
import android.view.View
import android.view.ViewTreeObserver.OnGlobalLayoutListener
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlinx.coroutines.launch

/**
 * Reports the top edge of an open keyboard whenever it grows or shrinks. React Native only reports it as the keyboard
 * opens.
 */
class KeyboardEdge : Module() {
  private var window: View? = null
  private val visible = Rect()
  private var last = 0

  private val look = OnGlobalLayoutListener {
    window?.getWindowVisibleDisplayFrame(visible)
    if (visible.bottom != last) sendEvent("onMove", mapOf("y" to visible.bottom))
    last = visible.bottom
  }

  override fun definition() = ModuleDefinition {
    Events("onMove")

    OnStartObserving { watch(appContext.currentActivity?.window?.decorView) }

    OnStopObserving { watch(null) }
  }

  private fun watch(next: View?) {
    appContext.mainQueue.launch {
      window?.viewTreeObserver?.removeOnGlobalLayoutListener(look)
      window = next
      if (next == null) return@launch
      next.viewTreeObserver.addOnGlobalLayoutListener(look)
      // The keyboard may have grown since it opened.
      last = 0
      look.onGlobalLayout()
    }
  }
}
