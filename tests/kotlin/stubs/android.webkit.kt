package android.webkit

import android.content.Context
import android.content.pm.PackageInfo

object WebView {
  fun getCurrentWebViewPackage(): PackageInfo? = null
}

class CookieManager {
  fun removeAllCookies(callback: ((Boolean) -> Unit)?) {}

  companion object {
    fun getInstance() = CookieManager()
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
