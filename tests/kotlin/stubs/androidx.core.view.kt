package androidx.core.view

import android.view.View

object ViewCompat {
  fun setAccessibilityPaneTitle(view: View, title: CharSequence?) {}
}
