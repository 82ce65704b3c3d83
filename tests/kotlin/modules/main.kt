fun main() {
  testContentFonts()
  testKeyboardEdge()
  testLauncherIcon()
  testMainActivity()
  testOutsideLink()
  testSecretsFile()
  testSentOnce()
  testWebPageData()
}
