package com.corla.platform

import android.content.Context
import android.os.Build
import android.webkit.WebSettings
import android.webkit.WebView
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Gives the user agent of the phone's web views, which no package offers. */
class WebViewAgent : Module() {
  override fun definition() = ModuleDefinition {
    AsyncFunction<String>("getUserAgent") {
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      val known = context.getSharedPreferences("WebViewAgent", Context.MODE_PRIVATE)
      // Stored until the browser or the system is updated, since reading the user agent loads the whole browser.
      val versions = "${WebView.getCurrentWebViewPackage()?.versionName} ${Build.FINGERPRINT}"
      return@AsyncFunction known.getString(versions, null)
        ?: WebSettings.getDefaultUserAgent(context).also { known.edit().clear().putString(versions, it).apply() }
    }
  }
}
