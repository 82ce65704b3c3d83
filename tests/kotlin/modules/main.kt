fun main() {
  testKeyboardEdge()
  testLauncherIcon()
  testMainActivity()
  testSentOnce()
}
