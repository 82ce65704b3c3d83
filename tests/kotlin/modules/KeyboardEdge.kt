import android.app.Activity
import android.graphics.Rect
import android.view.View
import android.view.ViewTreeObserver
import android.view.ViewTreeObserver.OnGlobalLayoutListener
import android.view.Window
import com.corla.platform.KeyboardEdge
import expo.modules.kotlin.modules.AppContext

private class Screen : View() {
  private val listeners = mutableListOf<OnGlobalLayoutListener>()
  private var keyboardTop = 0

  override val viewTreeObserver = object : ViewTreeObserver() {
    override fun addOnGlobalLayoutListener(listener: OnGlobalLayoutListener) {
      listeners += listener
    }

    override fun removeOnGlobalLayoutListener(victim: OnGlobalLayoutListener) {
      listeners -= victim
    }
  }

  override fun getWindowVisibleDisplayFrame(outRect: Rect) {
    outRect.bottom = keyboardTop
  }

  fun layOut(keyboardTop: Int) {
    this.keyboardTop = keyboardTop
    listeners.forEach { it.onGlobalLayout() }
  }
}

fun testKeyboardEdge() {
  val screen = Screen()
  val app = object : Activity() {
    override val window = Window(screen)
  }
  val module = KeyboardEdge().apply { appContext = AppContext(app) }
  val edge = module.definition()
  fun open(vararg tops: Int): List<Any?> {
    module.sent.clear()
    edge.startObserving()
    tops.forEach(screen::layOut)
    edge.stopObserving()
    screen.layOut(800)
    return module.sent.map { it["y"] }
  }
  screen.layOut(500)
  val first = open(500, 450, 450)
  check(first == listOf(500, 450)) { "A keyboard that grows from 500 to 450 is reported as $first." }
  screen.layOut(450)
  val second = open()
  check(second == listOf(450)) { "A keyboard that has grown to 450 before anybody listens is reported as $second." }
}
