import { Dimensions, type View } from 'react-native';

const LOOK_MS = 400;

/** Measures each watched view. One timer does it for all of them, as long as there are any. */
const looks = new Set<() => void>();
let timer: ReturnType<typeof setInterval> | undefined;

/** The length of the part that lies between 0 and `end`. */
const getShown = (start: number, length: number, end: number): number =>
  Math.max(0, Math.min(start + length, end) - Math.max(start, 0));

/**
 * Tells whether a view is visible: at least half of it, or so much that it fills half of the screen. The toolkit doesn't
 * report this, so the view is measured again and again. On a hidden screen its size is 0.
 */
export function watchOnScreen(view: View, onChange: (isOnScreen: boolean) => void): () => void {
  let last: boolean | undefined;
  const look = () =>
    view.measureInWindow((x, y, width, height) => {
      const screen = Dimensions.get('window');
      const shown = getShown(x, width, screen.width) * getShown(y, height, screen.height);
      const isOnScreen = shown > 0 && shown >= Math.min(width * height, screen.width * screen.height) / 2;
      if (isOnScreen !== last) onChange(isOnScreen);
      last = isOnScreen;
    });
  look();
  looks.add(look);
  timer ??= setInterval(() => {
    for (const measure of looks) measure();
  }, LOOK_MS);
  return () => {
    looks.delete(look);
    if (looks.size > 0) return;
    clearInterval(timer);
    timer = undefined;
  };
}
