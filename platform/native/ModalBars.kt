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
 * Makes the icons and buttons of the system bars visible over a modal's window. React Native copies the icon color of
 * the screen below, and puts a white strip behind the buttons.
 */
class ModalBars : Module() {
  override fun definition() = ModuleDefinition {
    AsyncFunction("fit") { modal: Int, isDark: Boolean, isTransparent: Boolean ->
      // React tags are the ids of native views.
      val window = appContext.findView<ReactModalHostView>(modal)?.dialog?.window ?: return@AsyncFunction
      fit(window, isDark, isTransparent)
      // React Native sets up its windows again when the app resumes.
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
    // The screen below shows through at the top of a transparent modal.
    if (!isTransparent) bars.isAppearanceLightStatusBars = !isDark
  }
}
