import { Dimensions, type ScaledSize } from 'react-native';

/** No phone's window is as wide. */
const WIDE = 600;
/** A large phone's. */
const WIDTH = 430;

// Sheets and dialogs, which are fixed to the window, keep to the body, since it contains what it paints.
const STYLE = `@media (min-width: ${WIDE}px) {
  html { width: ${WIDTH}px; margin: 0 auto; background: #f1f0ee; }
  body { contain: paint; background: #fff; box-shadow: 0 0 32px rgb(0 0 0 / .08); }
  ::backdrop { width: ${WIDTH}px; margin: 0 auto; }
  * { scrollbar-width: none; }
}`;

function narrow(window: ScaledSize): void {
  if (window.width >= WIDE) window.width = WIDTH;
}

/**
 * In a wide window the app stands in the middle, as wide as on a phone, and takes that for the window's width. To be
 * called before anybody else listens to the window's size.
 */
export function standInColumn(): void {
  const style = document.createElement('style');
  style.textContent = STYLE;
  document.head.append(style);
  narrow(Dimensions.get('window'));
  Dimensions.addEventListener('change', ({ window }) => narrow(window));
}
