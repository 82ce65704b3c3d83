package com.corla.platform

import android.graphics.Color
import android.os.Build
import android.view.Window
import androidx.core.view.WindowInsetsControllerCompat
import com.facebook.react.views.modal.ReactModalHostView
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/**
 * Makes the signs and buttons of the system's bars visible over a modal's window. The toolkit copies the signs of the screen
 * below, and lays a white strip behind the buttons.
 */
class ModalBars : Module() {
  override fun definition() = ModuleDefinition {
    AsyncFunction("fit") { modal: Int, isDark: Boolean, isTransparent: Boolean ->
      // The toolkit's tags are the views' ids.
      val window = appContext.findView<ReactModalHostView>(modal)?.dialog?.window ?: return@AsyncFunction
      fit(window, isDark, isTransparent)
      // The toolkit sets up its windows anew when the app comes back.
      window.decorView.viewTreeObserver.addOnWindowFocusChangeListener { hasFocus ->
        if (hasFocus) fit(window, isDark, isTransparent)
      }
    }.runOnQueue(Queues.MAIN)
  }

  private fun fit(window: Window, isDark: Boolean, isTransparent: Boolean) {
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.Q) window.isNavigationBarContrastEnforced = false
    window.navigationBarColor = Color.TRANSPARENT
    val bars = WindowInsetsControllerCompat(window, window.decorView)
    bars.isAppearanceLightNavigationBars = !isDark
    // The screen below shows through at the top of a transparent one.
    if (!isTransparent) bars.isAppearanceLightStatusBars = !isDark
  }
}
