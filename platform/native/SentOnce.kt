package com.corla.platform

import com.facebook.react.modules.network.CustomClientBuilder
import com.facebook.react.modules.network.NetworkingModule
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import okhttp3.Interceptor
import okhttp3.RequestBody
import okio.BufferedSink

/**
 * Has the phone send a change once. When a connection that is used again breaks before the answer, the HTTP client would
 * repeat the request by itself, though the service may have carried it out. A request that never got out still takes
 * another way, and one that only reads may be repeated: whoever leaves a Wi-Fi has such connections.
 */
class SentOnce : Module() {
  override fun definition() = ModuleDefinition {
    OnCreate {
      NetworkingModule.setCustomClientBuilder(CustomClientBuilder { it.addInterceptor(sendBodyOnce) })
    }
  }

  private companion object {
    /** See `platform/requestHeaders.android.ts`. */
    const val ONLY_READS = "X-Only-Reads"

    val sendBodyOnce = Interceptor { chain ->
      val request = chain.request()
      val body = request.body
      val next = request.newBuilder().removeHeader(ONLY_READS)
      if (body != null && request.header(ONLY_READS) == null) next.method(request.method, Once(body))
      chain.proceed(next.build())
    }
  }

  private class Once(private val body: RequestBody) : RequestBody() {
    override fun contentType() = body.contentType()

    override fun contentLength() = body.contentLength()

    override fun writeTo(sink: BufferedSink) = body.writeTo(sink)

    override fun isOneShot() = true
  }
}
