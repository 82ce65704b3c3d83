package android.util

object Log {
  fun e(tag: String?, msg: String) = 0
}
