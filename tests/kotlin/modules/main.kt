fun main() {
  testLauncherIcon()
  testSentOnce()
}
