@file:Suppress("FunctionName")

package expo.modules.kotlin.modules

import android.app.Activity

class AppContext(val currentActivity: Activity) {
  val reactContext = currentActivity.applicationContext
}

abstract class Module {
  lateinit var appContext: AppContext

  abstract fun definition(): ModuleDefinitionBuilder
}

class ModuleDefinitionBuilder {
  lateinit var function: (String) -> Unit

  fun AsyncFunction(name: String, body: (String) -> Unit) {
    function = body
  }

  fun OnCreate(body: () -> Unit) = body()
}

fun Module.ModuleDefinition(describe: ModuleDefinitionBuilder.() -> Unit) = ModuleDefinitionBuilder().apply(describe)
