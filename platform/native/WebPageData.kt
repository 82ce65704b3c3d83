package com.corla.platform

import android.webkit.CookieManager
import android.webkit.WebStorage
import expo.modules.kotlin.Promise
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Removes what the pages in the app's web views have stored on the phone, which no package offers. */
class WebPageData : Module() {
  override fun definition() = ModuleDefinition {
    AsyncFunction("clear") { promise: Promise ->
      WebStorage.getInstance().deleteAllData()
      val cookies = CookieManager.getInstance()
      cookies.removeAllCookies {
        // Android writes cookies every half minute. Until then, a closed app would find the removed ones again.
        cookies.flush()
        promise.resolve()
      }
    }
  }
}
