fun main() {
  testContentFonts()
  testKeyboardEdge()
  testLauncherIcon()
  testMainActivity()
  testOutsideLink()
  testSentOnce()
  testWebPageData()
}
