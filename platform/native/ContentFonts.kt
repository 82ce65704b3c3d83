package com.corla.platform

import android.graphics.Typeface
import android.net.Uri
import android.util.Base64
import com.facebook.react.common.assets.ReactFontManager
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File

/**
 * Registers the fonts of the content's text, including bold and italic ones. They are stored, and registered as the app
 * starts: a text that is rendered before its font is registered keeps the default font.
 */
class ContentFonts : Module() {
  private val folder
    get() = File(appContext.cacheDirectory, "content-fonts")

  private val registered = mutableSetOf<String>()

  override fun definition() = ModuleDefinition {
    OnCreate {
      folder.listFiles()?.forEach { runCatching { register(Uri.decode(it.name), it) } }
    }

    AsyncFunction("has") { name: String -> name in registered }

    AsyncFunction("register") { name: String, data: String ->
      // Android loads fonts from files only.
      val draft = File.createTempFile("font", null, appContext.cacheDirectory)
      try {
        draft.writeBytes(Base64.decode(data, Base64.DEFAULT))
        register(name, draft)
        folder.mkdir()
        draft.renameTo(File(folder, Uri.encode(name)))
      } finally {
        draft.delete()
      }
    }
  }

  private fun register(name: String, file: File) {
    // `createFromFile` would return the default font for an invalid file.
    val font = requireNotNull(Typeface.Builder(file).build()) { "The data of $name isn't a font." }
    ReactFontManager.getInstance().addCustomFont(name, font)
    registered += name
  }
}
