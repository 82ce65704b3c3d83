package com.facebook.react

import android.app.Application
import android.content.Context

class PackageList(application: Application) {
  val packages = ArrayList<ReactPackage>()
}

object ReactNativeApplicationEntryPoint {
  fun loadReactNative(context: Context) {}
}
