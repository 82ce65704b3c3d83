import { Dimensions, type View } from 'react-native';
import type { PictureSize } from './cachedImage.types';

const LOOK_MS = 200;

/** Whether the part from `start` is at most `reach` away from that between 0 and `end`. */
const isNear = (start: number, length: number, end: number, reach: number): boolean =>
  start <= end + reach && start + length >= -reach;

/**
 * Calls back once, with the size of the view, as soon as the view is nearly visible: at most two heights of the window
 * away from it, or one width. The toolkit doesn't report this, so the view is measured until then.
 */
export function whenNearScreen(view: View, tell: (size: PictureSize) => void): () => void {
  let timer: ReturnType<typeof setInterval> | undefined;
  let isOver = false;
  const end = () => {
    isOver = true;
    clearInterval(timer);
  };
  const look = () =>
    view.measureInWindow((x, y, width, height) => {
      const screen = Dimensions.get('window');
      const isInReach =
        isNear(x, width, screen.width, screen.width) && isNear(y, height, screen.height, 2 * screen.height);
      // On a hidden screen the size is 0.
      if (isOver || width === 0 || !isInReach) return;
      end();
      tell({ height, width });
    });
  look();
  if (!isOver) timer = setInterval(look, LOOK_MS);
  return end;
}
