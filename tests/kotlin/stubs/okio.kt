package okio

interface BufferedSink {
  fun writeUtf8(string: String): BufferedSink
}
