package com.corla.platform

import android.content.Intent
import android.net.Uri
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/**
 * Opens a web page's link in the app that it belongs to, or else in the browser: the page that the link names for this case,
 * or its own address. Other apps are not looked up before, since Android hides most of them. A link of this app is given
 * back: Android would bring it as one from outside.
 */
class OutsideLink : Module() {
  override fun definition() = ModuleDefinition {
    AsyncFunction("open") { link: String ->
      val intent = Intent.parseUri(link, Intent.URI_INTENT_SCHEME)
      val places = listOf(intent.getStringExtra("browser_fallback_url"), intent.dataString)
      try {
        start(intent)
      } catch (failure: Exception) {
        val page = places.find { it?.startsWith("http") == true } ?: throw failure
        start(Intent(Intent.ACTION_VIEW, Uri.parse(page)))
      }
    }
  }

  /**
   * Gives back a link of this app. Allows any other what a browser would: it may not choose a part of an app, or hand on the
   * right to read files.
   */
  private fun start(intent: Intent): String? {
    intent.addCategory(Intent.CATEGORY_BROWSABLE)
    intent.component = null
    intent.selector = null
    intent.flags = Intent.FLAG_ACTIVITY_NEW_TASK
    val activity = appContext.throwingActivity
    if (intent.resolveActivity(activity.packageManager)?.packageName == activity.packageName) return intent.dataString
    activity.startActivity(intent)
    return null
  }
}
