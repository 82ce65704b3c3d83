package com.corla.app

import com.facebook.react.ReactActivity

/** The real activity is a Java class, whose getters are properties in Kotlin. Its stub is a Kotlin class. */
val ReactActivity.mainComponentName
  get() = getMainComponentName()
