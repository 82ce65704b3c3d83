package androidx.activity

import android.view.Window

class ComponentDialog {
  val window: Window? = null
}
