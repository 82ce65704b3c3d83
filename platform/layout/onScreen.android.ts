import { Dimensions, type View } from 'react-native';

const CHECK_INTERVAL_MS = 400;

/** The checks of all watched views. They share one timer, which runs only while there are any checks. */
const checks = new Set<() => void>();
let timer: ReturnType<typeof setInterval> | undefined;

/** Returns how much of a range is between 0 and `end`. */
const getVisibleLength = (start: number, length: number, end: number): number =>
  Math.max(0, Math.min(start + length, end) - Math.max(start, 0));

/**
 * Reports whether a view is visible: at least half of it is on the screen, or it fills half of the screen. React Native
 * has no event for this, so the view is measured repeatedly. On a hidden screen its size is 0.
 */
export function watchOnScreen(view: View, onChange: (isOnScreen: boolean) => void): () => void {
  let wasOnScreen: boolean | undefined;
  const check = () =>
    view.measureInWindow((x, y, width, height) => {
      const screen = Dimensions.get('window');
      const visible = getVisibleLength(x, width, screen.width) * getVisibleLength(y, height, screen.height);
      const isOnScreen = visible > 0 && visible >= Math.min(width * height, screen.width * screen.height) / 2;
      if (isOnScreen !== wasOnScreen) onChange(isOnScreen);
      wasOnScreen = isOnScreen;
    });
  check();
  checks.add(check);
  timer ??= setInterval(() => {
    for (const measure of checks) measure();
  }, CHECK_INTERVAL_MS);
  return () => {
    checks.delete(check);
    if (checks.size > 0) return;
    clearInterval(timer);
    timer = undefined;
  };
}
