package android.graphics

class Rect {
  var bottom = 0
}
