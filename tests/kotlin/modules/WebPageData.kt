import android.webkit.CookieManager
import com.corla.platform.WebPageData

fun testWebPageData() {
  CookieManager.written = setOf("session of the shop")
  var left: Set<String>? = null
  WebPageData().definition().functionWithPromise { left = CookieManager.written }
  CookieManager.later.forEach { it() }
  check(left?.isEmpty() == true) { "These cookies were still stored when `clear` resolved: $left." }
}
