package android.app

import android.content.ContextWrapper
import android.content.Intent
import android.content.res.Configuration
import android.os.Bundle
import android.view.Window

open class Activity : ContextWrapper() {
  open var intent = Intent()
  open val window = Window()

  var isBehind = false

  open fun moveTaskToBack(nonRoot: Boolean): Boolean {
    isBehind = true
    return true
  }

  open fun onCreate(savedInstanceState: Bundle?) {}

  open fun onNewIntent(intent: Intent) {}

  open fun shouldShowRequestPermissionRationale(permission: String) = true
}

open class Application : ContextWrapper() {
  open fun onCreate() {}

  open fun onConfigurationChanged(newConfig: Configuration) {}
}
