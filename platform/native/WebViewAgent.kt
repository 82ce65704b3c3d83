package com.corla.platform

import android.content.Context
import android.os.Build
import android.webkit.WebSettings
import android.webkit.WebView
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.withContext

/** Returns the user agent of the phone's web views. No package offers this. */
class WebViewAgent : Module() {
  override fun definition() = ModuleDefinition {
    AsyncFunction("getUserAgent") Coroutine { ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      // Not on the thread that all modules share, where it would delay reading the customer's secrets.
      return@Coroutine withContext(Dispatchers.IO) { readUserAgent(context) }
    }
  }

  /** Cached until the browser or the system is updated, since reading the user agent loads the whole browser. */
  private fun readUserAgent(context: Context): String {
    val cache = context.getSharedPreferences("WebViewAgent", Context.MODE_PRIVATE)
    val versions = "${WebView.getCurrentWebViewPackage()?.versionName} ${Build.FINGERPRINT}"
    return cache.getString(versions, null)
      ?: WebSettings.getDefaultUserAgent(context).also { cache.edit().clear().putString(versions, it).apply() }
  }
}
