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
 * Makes the phone send each mutation only once. When a reused connection breaks before the response, the HTTP client
 * would retry the request by itself, though the service may have processed it. Requests that were never sent may still
 * use another route, and read-only ones may be retried: leaving a Wi-Fi network leaves such broken connections behind.
 */
class SentOnce : Module() {
  override fun definition() = ModuleDefinition {
    OnCreate {
      NetworkingModule.setCustomClientBuilder(
        CustomClientBuilder { it.addInterceptor(sendBodyOnce).addNetworkInterceptor(refuseClosedConnection) }
      )
    }
  }

  private companion object {
    /** See `platform/network/requestHeaders.android.ts`. */
    const val ONLY_READS = "X-Only-Reads"

    /**
     * The maximum number of idle connections in the HTTP client's pool. After that many attempts, the next connection
     * is new.
     */
    const val MAX_IDLE_CONNECTIONS = 5

    val sendBodyOnce = Interceptor { chain ->
      val request = chain.request()
      val body = request.body
      val builder = request.newBuilder().removeHeader(ONLY_READS)
      if (body == null || request.header(ONLY_READS) != null) chain.proceed(builder.build())
      else sendOnOpenConnection(chain, builder.method(request.method, OneShotBody(body)).build())
    }

    fun sendOnOpenConnection(chain: Interceptor.Chain, request: Request): Response {
      repeat(MAX_IDLE_CONNECTIONS) {
        try {
          return chain.proceed(request)
        } catch (_: ClosedConnection) {
          // Nothing was sent, and the client now uses another connection.
        }
      }
      return chain.proceed(request)
    }

    /**
     * Services close idle connections. Once a mutation is written to a closed one, it is unknown whether it arrived.
     */
    val refuseClosedConnection = Interceptor { chain ->
      val isClosed = chain.request().body is OneShotBody && chain.connection()?.let(::isClosed) == true
      if (isClosed) throw ClosedConnection()
      chain.proceed(chain.request())
    }

    fun isClosed(connection: Connection): Boolean {
      // With HTTP/2, the client notices when a connection closes.
      if (connection.protocol() != Protocol.HTTP_1_1) return false
      val socket = connection.socket()
      return try {
        val timeout = socket.soTimeout
        socket.soTimeout = 1
        try {
          // Before a request, the only thing to read is the end of the stream.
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

  private class OneShotBody(private val body: RequestBody) : RequestBody() {
    override fun contentType() = body.contentType()

    override fun contentLength() = body.contentLength()

    override fun writeTo(sink: BufferedSink) = body.writeTo(sink)

    override fun isOneShot() = true
  }
}
