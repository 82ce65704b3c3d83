import com.corla.platform.SentOnce
import com.facebook.react.modules.network.NetworkingModule
import java.io.IOException
import java.net.ServerSocket
import java.net.Socket
import kotlin.concurrent.thread
import okhttp3.Connection
import okhttp3.Interceptor
import okhttp3.Protocol
import okhttp3.Request
import okhttp3.RequestBody
import okhttp3.Response
import okio.BufferedSink

/** Treats each line as a request. The first "lost" one gets no response. */
private class Service {
  private val server = ServerSocket(0)
  val port = server.localPort
  val connections = mutableListOf<Socket>()
  val received = mutableListOf<String>()

  init {
    thread(isDaemon = true) { while (true) serve(server.accept()) }
  }

  private fun serve(connection: Socket) {
    connections += connection
    thread(isDaemon = true) {
      connection.getInputStream().bufferedReader().forEachLine { line ->
        received += line
        if (received.count { it == "lost" } == 1) connection.shutdownOutput()
        else connection.getOutputStream().write('\n'.code)
      }
    }
  }

  fun closeConnections() = connections.forEach { it.shutdownOutput() }
}

private class Line(private val text: String) : RequestBody() {
  override fun contentType() = null

  override fun writeTo(sink: BufferedSink) {
    sink.writeUtf8("$text\n")
  }
}

private class Open(private val socket: Socket) : Connection {
  override fun protocol() = Protocol.HTTP_1_1

  override fun socket() = socket
}

private class Chain(
  private val request: Request,
  private val connection: Connection?,
  private val next: (Request) -> Response,
) : Interceptor.Chain {
  override fun request() = request

  override fun connection() = connection

  override fun proceed(request: Request) = next(request)
}

/** Uses an idle connection without checking it, and retries failed requests if allowed, like the phone's client. */
private class Client(private val port: Int) {
  private val idle = ArrayDeque<Socket>()

  fun send(text: String, headers: Map<String, String> = mapOf()) {
    val request = Request("POST", Line(text), headers)
    NetworkingModule.client.interceptors.single().intercept(Chain(request, null, ::proceed))
  }

  private fun proceed(request: Request): Response {
    val socket = idle.removeFirstOrNull() ?: Socket("localhost", port)
    val write = { sent: Request -> write(sent, socket) }
    val exchange = NetworkingModule.client.networkInterceptors.foldRight(write) { interceptor, next ->
      { sent -> interceptor.intercept(Chain(sent, Open(socket), next)) }
    }
    return try {
      exchange(request).also { idle += socket }
    } catch (failure: IOException) {
      if (request.body!!.isOneShot()) throw failure
      proceed(request)
    }
  }

  private fun write(request: Request, socket: Socket): Response {
    request.body!!.writeTo(
      object : BufferedSink {
        override fun writeUtf8(string: String) = apply { socket.getOutputStream().write(string.toByteArray()) }
      }
    )
    if (socket.getInputStream().read() < 0) throw IOException("There is no response.")
    return Response()
  }
}

fun testSentOnce() {
  SentOnce().definition()
  val service = Service()
  val client = Client(service.port)

  client.send("first")
  client.send("second")
  check(service.connections.size == 1) { "A change that follows closely gets a new connection." }

  service.closeConnections()
  client.send("third")
  check(service.received == listOf("first", "second", "third")) { "After a pause arrived ${service.received}." }

  val hasFailed = runCatching { client.send("lost") }.isFailure
  check(hasFailed && service.received.count { it == "lost" } == 1) { "A change without a response is repeated." }

  service.received.clear()
  client.send("lost", mapOf("X-Only-Reads" to "true"))
  check(service.received == listOf("lost", "lost")) { "A read-only request is not repeated." }
}
