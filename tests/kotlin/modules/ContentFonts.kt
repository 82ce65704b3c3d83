import android.app.Activity
import com.corla.platform.ContentFonts
import com.facebook.react.common.assets.ReactFontManager
import expo.modules.kotlin.modules.AppContext
import java.util.Base64
import kotlin.io.path.createTempDirectory

private const val NAME = "Story/Serif Bold"

fun testContentFonts() {
  val cache = createTempDirectory().toFile()
  val fonts = ReactFontManager.getInstance().fonts
  val start = { ContentFonts().apply { appContext = AppContext(Activity(), cache) }.definition() }
  val register = { name: String, data: String ->
    start().functionOfTwo(name, Base64.getEncoder().encodeToString(data.toByteArray()))
  }
  register(NAME, "font of a story")
  check(runCatching { register("None", "<p>Sign in</p>") }.isFailure) { "A web page counts as a font." }
  check(fonts.keys == setOf(NAME)) { "The fonts are ${fonts.keys}." }

  fonts.clear()
  start()
  check(fonts.keys == setOf(NAME)) { "At the next start, the fonts are ${fonts.keys}." }
  cache.deleteRecursively()
}
