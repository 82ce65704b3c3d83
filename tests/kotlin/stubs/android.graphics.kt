package android.graphics

import java.io.File

class Typeface {
  class Builder(private val file: File) {
    fun build() = if (file.readText().startsWith("font")) Typeface() else null
  }
}

class Rect {
  var bottom = 0
}

object Color {
  const val TRANSPARENT = 0
}
