package com.corla.app

import com.facebook.react.ReactActivity

/** The toolkit's activity is written in Java, where a getter is a property, too. */
val ReactActivity.mainComponentName
  get() = getMainComponentName()
