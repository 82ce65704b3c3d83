package com.corla.platform

import android.webkit.CookieManager
import android.webkit.WebStorage
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Removes what the pages in the app's web views have stored on the phone, which no package offers. */
class WebPageData : Module() {
  override fun definition() = ModuleDefinition {
    AsyncFunction<Unit>("clear") {
      CookieManager.getInstance().removeAllCookies(null)
      WebStorage.getInstance().deleteAllData()
    }
  }
}
