package com.corla.platform

import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Deletes the file in which `expo-secure-store` keeps all secrets, and the copy that a failed write leaves behind. */
class SecretsFile : Module() {
  override fun definition() = ModuleDefinition {
    AsyncFunction<Unit>("delete") {
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      if (!context.deleteSharedPreferences("SecureStore")) throw CodedException("The secrets could not be deleted.")
    }
  }
}
