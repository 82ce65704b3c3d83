package android.view

open class View {
  var accessibilityTraversalAfter = 0
}

open class ViewGroup : View() {
  var descendantFocusability = 0

  companion object {
    const val FOCUS_BEFORE_DESCENDANTS = 0x20000
    const val FOCUS_BLOCK_DESCENDANTS = 0x60000
  }
}
