package com.corla.platform

import com.facebook.react.modules.network.CustomClientBuilder
import com.facebook.react.modules.network.NetworkingModule
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import okhttp3.Interceptor
import okhttp3.RequestBody
import okio.BufferedSink

/**
 * Makes Android send each change only once. If a reused connection breaks before the answer, the HTTP client would
 * repeat the request, although the service may have made the change already. A request that was not sent at all may
 * still be repeated.
 */
class SentOnce : Module() {
  override fun definition() = ModuleDefinition {
    OnCreate {
      NetworkingModule.setCustomClientBuilder(CustomClientBuilder { it.addInterceptor(sendBodyOnce) })
    }
  }

  private companion object {
    val sendBodyOnce = Interceptor { chain ->
      val request = chain.request()
      val body = request.body
      chain.proceed(if (body == null) request else request.newBuilder().method(request.method, Once(body)).build())
    }
  }

  private class Once(private val body: RequestBody) : RequestBody() {
    override fun contentType() = body.contentType()

    override fun contentLength() = body.contentLength()

    override fun writeTo(sink: BufferedSink) = body.writeTo(sink)

    override fun isOneShot() = true
  }
}
