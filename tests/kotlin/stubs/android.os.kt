package android.os

class Bundle

object Build {
  const val FINGERPRINT = ""

  object VERSION {
    const val SDK_INT = 36
  }

  object VERSION_CODES {
    const val Q = 29
    const val R = 30
  }
}
