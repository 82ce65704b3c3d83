package android.content

import android.content.pm.PackageManager
import android.net.Uri

open class Context {
  open val applicationContext: Context = this
  open val packageManager = PackageManager()
  open val packageName = ""

  open fun getSharedPreferences(name: String, mode: Int): SharedPreferences = TODO()

  open fun deleteSharedPreferences(name: String): Boolean = TODO()

  open fun startActivity(intent: Intent) {}

  open fun checkPermission(permission: String, pid: Int, uid: Int) = 0

  open fun checkSelfPermission(permission: String) = 0

  companion object {
    const val MODE_PRIVATE = 0
  }
}

open class ContextWrapper : Context()

data class ComponentName(val pkg: String, val cls: String) {
  val packageName get() = pkg
}

class ActivityNotFoundException : RuntimeException()

class Intent(var component: ComponentName? = null, var flags: Int = 0) {
  private val extras = mutableMapOf<String, Any>()
  var data: Uri? = null
  val dataString get() = data?.toString()
  var `package`: String? = null
  var selector: Intent? = null
  val categories = mutableSetOf<String>()

  constructor(packageContext: Context, cls: Class<*>) : this(ComponentName(packageContext.packageName, cls.name))

  constructor(action: String, data: Uri?) : this() {
    this.data = data
  }

  fun resolveActivity(pm: PackageManager) = pm.findActivity(this)

  fun addCategory(category: String) = apply { categories += category }

  fun getStringExtra(name: String) = extras[name] as String?

  fun getBooleanExtra(name: String, defaultValue: Boolean) = extras[name] as Boolean? ?: defaultValue

  fun putExtra(name: String, value: Any) = apply { extras[name] = value }

  companion object {
    const val ACTION_VIEW = "android.intent.action.VIEW"
    const val CATEGORY_BROWSABLE = "android.intent.category.BROWSABLE"
    const val FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY = 0x00100000
    const val FLAG_ACTIVITY_NEW_TASK = 0x10000000
    const val URI_INTENT_SCHEME = 1

    /** Parses "intent:place#Intent;scheme=…;package=…;component=…;launchFlags=…;S.name=text;end", or any other URI. */
    fun parseUri(uri: String, flags: Int): Intent {
      if (!uri.startsWith("intent:")) return Intent(ACTION_VIEW, Uri.parse(uri))
      val (place, details) = uri.removePrefix("intent:").split("#Intent;")
      val fields = details.split(";").filter { "=" in it }.associate { it.substringBefore("=") to it.substringAfter("=") }
      return Intent(ACTION_VIEW, Uri.parse("${fields["scheme"]}:$place")).apply {
        component = fields["component"]?.let { ComponentName(it.substringBefore("/"), it.substringAfter("/")) }
        `package` = fields["package"]
        this.flags = Integer.decode(fields["launchFlags"] ?: "0")
        if ("SEL;" in details) selector = Intent()
        fields.filterKeys { it.startsWith("S.") }.forEach { (name, text) -> putExtra(name.drop(2), Uri.decode(text)) }
      }
    }
  }
}

interface SharedPreferences {
  val all: MutableMap<String, *>

  fun getString(key: String, defValue: String?): String?

  fun edit(): Editor

  interface Editor {
    fun putString(key: String, value: String?): Editor

    fun remove(key: String): Editor

    fun clear(): Editor

    fun apply()

    fun commit(): Boolean
  }
}
