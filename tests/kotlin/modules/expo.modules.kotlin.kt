package expo.modules.kotlin

fun interface Promise {
  fun resolve()
}
