package com.corla.platform

import android.webkit.CookieManager
import android.webkit.WebStorage
import expo.modules.kotlin.Promise
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Removes what the pages in the app's web views have stored on the phone. No package offers this. */
class WebPageData : Module() {
  override fun definition() = ModuleDefinition {
    AsyncFunction("clear") { promise: Promise ->
      WebStorage.getInstance().deleteAllData()
      val cookies = CookieManager.getInstance()
      cookies.removeAllCookies {
        // Android saves cookies every half minute. If the app closed before that, the removed ones would return.
        cookies.flush()
        promise.resolve()
      }
    }
  }
}
