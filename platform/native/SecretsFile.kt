package com.corla.platform

import android.content.Context
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** The file in which `expo-secure-store` keeps all secrets, each of them encrypted. */
class SecretsFile : Module() {
  private val context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  /** In memory, removed secrets are gone even if the file could not be replaced. */
  private val secrets
    get() = context.getSharedPreferences(NAME, Context.MODE_PRIVATE)

  override fun definition() = ModuleDefinition {
    AsyncFunction<List<String>>("listNames") { secrets.all.keys.toList() }

    /**
     * Deletes the file, and the copy that a failed write leaves behind, and writes the remaining secrets again.
     * Deleting needs no space.
     */
    AsyncFunction<Unit>("rewrite") {
      val remaining = secrets.all
      if (!context.deleteSharedPreferences(NAME)) throw CodedException("The secrets could not be deleted.")
      val editor = secrets.edit()
      for ((name, secret) in remaining) editor.putString(name, secret as? String)
      // If there is no space even now, the secrets stay in memory, and the next change writes them.
      editor.commit()
    }
  }

  private companion object {
    const val NAME = "SecureStore"
  }
}
