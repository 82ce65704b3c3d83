package android.webkit

import android.content.Context
import android.content.pm.PackageInfo

object WebView {
  fun getCurrentWebViewPackage(): PackageInfo? = null
}

/** Removes cookies asynchronously, and those on the disk only when they are flushed. */
object CookieManager {
  private var known = setOf<String>()
  var written = setOf<String>()
  val later = mutableListOf<() -> Unit>()

  fun getInstance() = this

  fun removeAllCookies(callback: ((Boolean) -> Unit)?) {
    later += {
      known = emptySet()
      callback?.invoke(true)
    }
  }

  fun flush() {
    written = known
  }
}

class WebStorage {
  fun deleteAllData() {}

  companion object {
    fun getInstance() = WebStorage()
  }
}

object WebSettings {
  fun getDefaultUserAgent(context: Context) = ""
}
