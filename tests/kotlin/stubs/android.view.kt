package android.view

import android.graphics.Rect

open class View {
  var accessibilityTraversalAfter = 0
  open val viewTreeObserver = ViewTreeObserver()

  fun getDrawingRect(outRect: Rect) {}

  open fun getWindowVisibleDisplayFrame(outRect: Rect) {}

  fun requestRectangleOnScreen(rectangle: Rect, immediate: Boolean) = immediate
}

open class ViewTreeObserver {
  fun interface OnGlobalLayoutListener {
    fun onGlobalLayout()
  }

  fun interface OnWindowFocusChangeListener {
    fun onWindowFocusChanged(hasFocus: Boolean)
  }

  open fun addOnWindowFocusChangeListener(listener: OnWindowFocusChangeListener) {}

  open fun addOnGlobalLayoutListener(listener: OnGlobalLayoutListener) {}

  open fun removeOnGlobalLayoutListener(victim: OnGlobalLayoutListener) {}
}

class Window(val decorView: View = View()) {
  var isNavigationBarContrastEnforced = true
  var navigationBarColor = 0
}

open class ViewGroup : View() {
  var descendantFocusability = 0

  companion object {
    const val FOCUS_BEFORE_DESCENDANTS = 0x20000
    const val FOCUS_BLOCK_DESCENDANTS = 0x60000
  }
}
