package com.facebook.react.modules.network

import okhttp3.OkHttpClient

fun interface CustomClientBuilder {
  fun apply(builder: OkHttpClient.Builder)
}

object NetworkingModule {
  val client = OkHttpClient.Builder()

  fun setCustomClientBuilder(builder: CustomClientBuilder) = builder.apply(client)
}
