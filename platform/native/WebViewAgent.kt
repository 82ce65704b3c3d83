package com.corla.platform

import android.content.Context
import android.os.Build
import android.webkit.WebSettings
import android.webkit.WebView
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** How the phone's web views name themselves to pages, which no package tells. */
class WebViewAgent : Module() {
  override fun definition() = ModuleDefinition {
    AsyncFunction<String>("getUserAgent") {
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      val known = context.getSharedPreferences("WebViewAgent", Context.MODE_PRIVATE)
      // The app asks whenever it starts, and the answer takes the whole browser: it is kept until either is updated.
      val versions = "${WebView.getCurrentWebViewPackage()?.versionName} ${Build.FINGERPRINT}"
      return@AsyncFunction known.getString(versions, null)
        ?: WebSettings.getDefaultUserAgent(context).also { known.edit().clear().putString(versions, it).apply() }
    }
  }
}
