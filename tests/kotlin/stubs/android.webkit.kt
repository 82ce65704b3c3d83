package android.webkit

import android.content.Context
import android.content.pm.PackageInfo

object WebView {
  fun getCurrentWebViewPackage(): PackageInfo? = null
}

object WebSettings {
  fun getDefaultUserAgent(context: Context) = ""
}
