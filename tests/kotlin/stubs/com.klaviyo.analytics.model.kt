package com.klaviyo.analytics.model

interface Keyword {
  val name: String
}
