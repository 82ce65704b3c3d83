package com.klaviyo.analytics

import android.content.Intent

object Klaviyo {
  val handled = mutableListOf<Intent?>()

  fun handlePush(intent: Intent?) = apply { handled += intent }
}
