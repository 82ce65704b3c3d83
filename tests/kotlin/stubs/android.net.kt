package android.net

import java.net.URLDecoder
import java.net.URLEncoder

data class Uri(private val text: String) {
  override fun toString() = text

  companion object {
    fun parse(uriString: String) = Uri(uriString)

    fun decode(s: String): String = URLDecoder.decode(s, "UTF-8")

    fun encode(s: String): String = URLEncoder.encode(s, "UTF-8")
  }
}
