package com.corla.platform

import android.content.Intent
import android.net.Uri
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/**
 * Opens a web page's link in the app that it belongs to, or else in the browser: the link's fallback page, or its own
 * URL. Android hides most apps from a lookup, so the link is simply tried. Links of this app are returned, since
 * Android would deliver them as links from outside.
 */
class OutsideLink : Module() {
  override fun definition() = ModuleDefinition {
    AsyncFunction("open") { link: String ->
      val intent = Intent.parseUri(link, Intent.URI_INTENT_SCHEME)
      val fallbackUrls = listOf(intent.getStringExtra("browser_fallback_url"), intent.dataString)
      try {
        start(intent)
      } catch (failure: Exception) {
        val page = fallbackUrls.find { it?.startsWith("http") == true } ?: throw failure
        start(Intent(Intent.ACTION_VIEW, Uri.parse(page)))
      }
    }
  }

  /**
   * Returns a link of this app. Restricts any other as a browser would: it may not select a component of an app, or
   * grant the right to read files.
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
