package com.facebook.react.common.assets

import android.graphics.Typeface

class ReactFontManager {
  val fonts = mutableMapOf<String, Typeface?>()

  fun addCustomFont(fontFamily: String, font: Typeface?) {
    fonts[fontFamily] = font
  }

  companion object {
    private val instance = ReactFontManager()

    fun getInstance() = instance
  }
}
