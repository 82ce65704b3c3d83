package com.corla.platform

import com.facebook.react.modules.network.CustomClientBuilder
import com.facebook.react.modules.network.NetworkingModule
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.IOException
import java.net.SocketTimeoutException
import okhttp3.Connection
import okhttp3.Interceptor
import okhttp3.Protocol
import okhttp3.Request
import okhttp3.RequestBody
import okhttp3.Response
import okio.BufferedSink

/**
 * Has the phone send a change once. When a connection that is used again breaks before the answer, the HTTP client would
 * retry the request by itself, though the service may have carried it out. A request that never got out still takes
 * another way, and one that only reads may be retried: whoever leaves a Wi-Fi has such connections.
 */
class SentOnce : Module() {
  override fun definition() = ModuleDefinition {
    OnCreate {
      NetworkingModule.setCustomClientBuilder(
        CustomClientBuilder { it.addInterceptor(sendBodyOnce).addNetworkInterceptor(refuseClosed) }
      )
    }
  }

  private companion object {
    /** See `platform/network/requestHeaders.android.ts`. */
    const val ONLY_READS = "X-Only-Reads"

    /** The number of idle connections that the HTTP client keeps. The next one after them is new. */
    const val KEPT = 5

    val sendBodyOnce = Interceptor { chain ->
      val request = chain.request()
      val body = request.body
      val next = request.newBuilder().removeHeader(ONLY_READS)
      if (body == null || request.header(ONLY_READS) != null) chain.proceed(next.build())
      else sendOnOpen(chain, next.method(request.method, Once(body)).build())
    }

    fun sendOnOpen(chain: Interceptor.Chain, request: Request): Response {
      repeat(KEPT) {
        try {
          return chain.proceed(request)
        } catch (_: ClosedConnection) {
          // Nothing was sent, and the client takes another connection now.
        }
      }
      return chain.proceed(request)
    }

    /** Services close idle connections. Once a change is written to one, nobody can tell whether it got there. */
    val refuseClosed = Interceptor { chain ->
      val isClosed = chain.request().body is Once && chain.connection()?.let(::isClosed) == true
      if (isClosed) throw ClosedConnection()
      chain.proceed(chain.request())
    }

    fun isClosed(connection: Connection): Boolean {
      // HTTP/2 tells the client when a connection ends.
      if (connection.protocol() != Protocol.HTTP_1_1) return false
      val socket = connection.socket()
      return try {
        val timeout = socket.soTimeout
        socket.soTimeout = 1
        try {
          // Before a request there is nothing to read but the end.
          socket.getInputStream().read()
        } finally {
          socket.soTimeout = timeout
        }
        true
      } catch (_: SocketTimeoutException) {
        false
      } catch (_: IOException) {
        true
      }
    }
  }

  private class ClosedConnection : IOException("The service has closed the connection.")

  private class Once(private val body: RequestBody) : RequestBody() {
    override fun contentType() = body.contentType()

    override fun contentLength() = body.contentLength()

    override fun writeTo(sink: BufferedSink) = body.writeTo(sink)

    override fun isOneShot() = true
  }
}
