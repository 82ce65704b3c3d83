package com.facebook.react.defaults

import com.facebook.react.ReactActivity
import com.facebook.react.ReactActivityDelegate

object DefaultNewArchitectureEntryPoint {
  const val fabricEnabled = true
}

open class DefaultReactActivityDelegate(activity: ReactActivity, mainComponentName: String, fabricEnabled: Boolean) :
  ReactActivityDelegate()
