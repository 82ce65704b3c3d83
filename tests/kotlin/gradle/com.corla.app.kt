package com.corla.app

object BuildConfig {
  const val IS_NEW_ARCHITECTURE_ENABLED = true
  const val REACT_NATIVE_RELEASE_LEVEL = "stable"
}
