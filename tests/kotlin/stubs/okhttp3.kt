package okhttp3

import java.net.Socket
import okio.BufferedSink

class MediaType

class Response

enum class Protocol {
  HTTP_1_1,
  HTTP_2,
}

interface Connection {
  fun protocol(): Protocol

  fun socket(): Socket
}

class Request(val method: String, val body: RequestBody?, private val headers: Map<String, String> = mapOf()) {
  fun header(name: String) = headers[name]

  fun newBuilder() = Builder(this)

  class Builder(private var request: Request) {
    fun removeHeader(name: String) = apply { request = Request(request.method, request.body, request.headers - name) }

    fun method(method: String, body: RequestBody?) = apply { request = Request(method, body, request.headers) }

    fun build() = request
  }
}

abstract class RequestBody {
  abstract fun contentType(): MediaType?

  open fun contentLength() = -1L

  abstract fun writeTo(sink: BufferedSink)

  open fun isOneShot() = false
}

fun interface Interceptor {
  fun intercept(chain: Chain): Response

  interface Chain {
    fun request(): Request

    fun connection(): Connection?

    fun proceed(request: Request): Response
  }
}

class OkHttpClient {
  class Builder {
    val interceptors = mutableListOf<Interceptor>()
    val networkInterceptors = mutableListOf<Interceptor>()

    fun addInterceptor(interceptor: Interceptor) = apply { interceptors += interceptor }

    fun addNetworkInterceptor(interceptor: Interceptor) = apply { networkInterceptors += interceptor }
  }
}
