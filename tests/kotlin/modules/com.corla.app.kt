package com.corla.app

import com.facebook.react.ReactActivity

/** React Native's activity is written in Java, where a getter is also a property. */
val ReactActivity.mainComponentName
  get() = getMainComponentName()
