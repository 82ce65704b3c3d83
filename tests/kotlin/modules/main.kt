fun main() {
  testLauncherIcon()
  testMainActivity()
  testSentOnce()
}
