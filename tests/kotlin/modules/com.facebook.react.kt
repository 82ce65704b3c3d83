package com.facebook.react

import androidx.appcompat.app.AppCompatActivity

abstract class ReactActivity : AppCompatActivity() {
  abstract fun getMainComponentName(): String

  abstract fun createReactActivityDelegate(): ReactActivityDelegate

  open fun invokeDefaultOnBackPressed() {}
}

open class ReactActivityDelegate
