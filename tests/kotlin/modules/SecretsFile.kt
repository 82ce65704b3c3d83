import android.app.Activity
import android.content.Context
import android.content.SharedPreferences
import com.corla.platform.SecretsFile
import expo.modules.kotlin.modules.AppContext

/** A phone that can't replace a file until one has been deleted. */
private class FullPhone(vararg secrets: String) : Activity() {
  private var isFull = true
  var file = secrets.associateWith { "secret of $it" }
  private var loaded: Secrets? = null

  override val applicationContext: Context get() = this

  override fun getSharedPreferences(name: String, mode: Int) = loaded ?: Secrets(file.toMutableMap()).also { loaded = it }

  override fun deleteSharedPreferences(name: String): Boolean {
    file = mapOf()
    loaded = null
    isFull = false
    return true
  }

  inner class Secrets(private val values: MutableMap<String, String?>) : SharedPreferences, SharedPreferences.Editor {
    override val all get() = values.toMutableMap()

    override fun edit() = this

    override fun getString(key: String, defValue: String?) = values[key] ?: defValue

    override fun putString(key: String, value: String?) = apply { values[key] = value }

    override fun remove(key: String) = apply { values -= key }

    override fun clear() = apply { values.clear() }

    override fun apply() {
      commit()
    }

    override fun commit(): Boolean {
      if (!isFull) file = values.mapValues { it.value!! }
      return !isFull
    }
  }
}

fun testSecretsFile() {
  val phone = FullPhone("members-token", "notes-note")
  check(!phone.getSharedPreferences("SecureStore", 0).edit().remove("members-token").commit())
  SecretsFile().apply { appContext = AppContext(phone) }.definition().functions.getValue("rewrite")()
  check(phone.file == mapOf("notes-note" to "secret of notes-note")) { "After a sign-out, a full phone has ${phone.file}." }
}
