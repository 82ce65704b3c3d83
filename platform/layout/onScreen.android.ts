import { Dimensions, type View } from 'react-native';

const LOOK_MS = 400;

/** The length of the part that lies between 0 and `end`. */
const getShown = (start: number, length: number, end: number): number =>
  Math.max(0, Math.min(start + length, end) - Math.max(start, 0));

/**
 * Tells whether at least half of a view is visible. The toolkit doesn't report this, so the view is measured again and
 * again. On a hidden screen its size is 0.
 */
export function watchOnScreen(view: View, tell: (isOnScreen: boolean) => void): () => void {
  let last: boolean | undefined;
  const look = () =>
    view.measureInWindow((x, y, width, height) => {
      const screen = Dimensions.get('window');
      const shown = getShown(x, width, screen.width) * getShown(y, height, screen.height);
      const isOnScreen = shown > 0 && shown >= (width * height) / 2;
      if (isOnScreen !== last) tell(isOnScreen);
      last = isOnScreen;
    });
  look();
  const timer = setInterval(look, LOOK_MS);
  return () => clearInterval(timer);
}
