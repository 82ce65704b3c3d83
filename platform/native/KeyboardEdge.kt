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
  private val visibleFrame = Rect()
  private var lastBottom = 0

  private val layoutListener = OnGlobalLayoutListener {
    window?.getWindowVisibleDisplayFrame(visibleFrame)
    if (visibleFrame.bottom != lastBottom) sendEvent("onMove", mapOf("y" to visibleFrame.bottom))
    lastBottom = visibleFrame.bottom
  }

  override fun definition() = ModuleDefinition {
    Events("onMove")

    OnStartObserving { watch(appContext.currentActivity?.window?.decorView) }

    OnStopObserving { watch(null) }
  }

  private fun watch(newWindow: View?) {
    appContext.mainQueue.launch {
      window?.viewTreeObserver?.removeOnGlobalLayoutListener(layoutListener)
      window = newWindow
      if (newWindow == null) return@launch
      newWindow.viewTreeObserver.addOnGlobalLayoutListener(layoutListener)
      // The keyboard may have grown since it opened.
      lastBottom = 0
      layoutListener.onGlobalLayout()
    }
  }
}
