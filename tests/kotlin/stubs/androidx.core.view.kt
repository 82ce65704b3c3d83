package androidx.core.view

import android.view.View
import android.view.Window

class WindowInsetsControllerCompat(window: Window, view: View) {
  var isAppearanceLightNavigationBars = false
  var isAppearanceLightStatusBars = false
}

object ViewCompat {
  fun setAccessibilityPaneTitle(view: View, title: CharSequence?) {}
}
