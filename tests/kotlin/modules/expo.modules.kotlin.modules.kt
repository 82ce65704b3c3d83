@file:Suppress("FunctionName")

package expo.modules.kotlin.modules

import android.app.Activity
import expo.modules.kotlin.Promise
import java.io.File
import kotlinx.coroutines.CoroutineScope
import kotlinx.coroutines.Dispatchers

class AppContext(val currentActivity: Activity, val cacheDirectory: File = File("")) {
  val throwingActivity = currentActivity
  val reactContext = currentActivity.applicationContext
  val mainQueue = CoroutineScope(Dispatchers.Unconfined)
}

abstract class Module {
  lateinit var appContext: AppContext
  val sent = mutableListOf<Map<String, Any?>>()

  fun sendEvent(name: String, body: Map<String, Any?>) {
    sent += body
  }

  abstract fun definition(): ModuleDefinitionBuilder
}

class ModuleDefinitionBuilder {
  val functions = mutableMapOf<String, () -> Any?>()
  lateinit var function: (String) -> Any?
  lateinit var functionOfTwo: (String, String) -> Unit
  lateinit var functionWithPromise: (Promise) -> Unit
  lateinit var startObserving: () -> Unit
  lateinit var stopObserving: () -> Unit

  fun <T> AsyncFunction(name: String, body: () -> T) {
    functions[name] = body
  }

  fun AsyncFunction(name: String, body: (String) -> Any?) {
    function = body
  }

  fun AsyncFunction(name: String, body: (String, String) -> Unit) {
    functionOfTwo = body
  }

  @JvmName("AsyncFunctionWithPromise")
  fun AsyncFunction(name: String, body: (Promise) -> Unit) {
    functionWithPromise = body
  }

  fun OnCreate(body: () -> Unit) = body()

  fun Events(vararg names: String) {}

  fun OnStartObserving(body: () -> Unit) {
    startObserving = body
  }

  fun OnStopObserving(body: () -> Unit) {
    stopObserving = body
  }
}

fun Module.ModuleDefinition(describe: ModuleDefinitionBuilder.() -> Unit) = ModuleDefinitionBuilder().apply(describe)
