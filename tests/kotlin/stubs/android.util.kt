package android.util

import java.util.Base64 as JavaBase64

object Base64 {
  const val DEFAULT = 0

  fun decode(str: String, flags: Int): ByteArray = JavaBase64.getDecoder().decode(str)
}

object Log {
  fun e(tag: String?, msg: String) = 0
}
