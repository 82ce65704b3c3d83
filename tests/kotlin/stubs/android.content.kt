package android.content

import android.content.pm.PackageManager

open class Context {
  open val applicationContext: Context = this
  open val packageManager = PackageManager()
  open val packageName = ""

  open fun getSharedPreferences(name: String, mode: Int): SharedPreferences = TODO()

  open fun startActivity(intent: Intent) {}

  open fun checkPermission(permission: String, pid: Int, uid: Int) = 0

  open fun checkSelfPermission(permission: String) = 0

  companion object {
    const val MODE_PRIVATE = 0
  }
}

open class ContextWrapper : Context()

data class ComponentName(val pkg: String, val cls: String)

class Intent(val component: ComponentName? = null, val flags: Int = 0) {
  private val extras = mutableMapOf<String, Boolean>()

  constructor(packageContext: Context, cls: Class<*>) : this(ComponentName(packageContext.packageName, cls.name))

  fun getBooleanExtra(name: String, defaultValue: Boolean) = extras[name] ?: defaultValue

  fun putExtra(name: String, value: Boolean) = apply { extras[name] = value }

  companion object {
    const val FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY = 0x00100000
  }
}

interface SharedPreferences {
  fun getString(key: String, defValue: String?): String?

  fun edit(): Editor

  interface Editor {
    fun putString(key: String, value: String?): Editor

    fun clear(): Editor

    fun apply()
  }
}
