package android.view

import android.graphics.Rect

open class View {
  var accessibilityTraversalAfter = 0
  val viewTreeObserver = ViewTreeObserver()

  fun getWindowVisibleDisplayFrame(outRect: Rect) {}
}

class ViewTreeObserver {
  fun interface OnGlobalLayoutListener {
    fun onGlobalLayout()
  }

  fun addOnGlobalLayoutListener(listener: OnGlobalLayoutListener) {}

  fun removeOnGlobalLayoutListener(victim: OnGlobalLayoutListener) {}
}

class Window {
  val decorView = View()
}

open class ViewGroup : View() {
  var descendantFocusability = 0

  companion object {
    const val FOCUS_BEFORE_DESCENDANTS = 0x20000
    const val FOCUS_BLOCK_DESCENDANTS = 0x60000
  }
}
