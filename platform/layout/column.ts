import { Dimensions, type ScaledSize } from 'react-native';

/** The window width from which the app is shown in a column. Phones are narrower. */
const MIN_WINDOW_WIDTH = 600;
/** The width of the column: that of a large phone. */
const COLUMN_WIDTH = 430;

// `contain: paint` keeps sheets and dialogs, which have a fixed position, inside the body. With `overflow: clip`, focus
// in a sheet that is still sliding in can't scroll the body.
const STYLE = `@media (min-width: ${MIN_WINDOW_WIDTH}px) {
  html { width: ${COLUMN_WIDTH}px; margin: 0 auto; background: #f1f0ee; }
  body { contain: paint; overflow: clip; background: #fff; box-shadow: 0 0 32px rgb(0 0 0 / .08); }
  ::backdrop { width: ${COLUMN_WIDTH}px; margin: 0 auto; }
  * { scrollbar-width: none; }
}`;

function limitWidth(window: ScaledSize): void {
  if (window.width >= MIN_WINDOW_WIDTH) window.width = COLUMN_WIDTH;
}

/**
 * Shows the app in a column of a phone's width in the middle of a wide window, and reports that width as the window's.
 * Call it before any other code listens to the window's size.
 */
export function limitToPhoneWidth(): void {
  const style = document.createElement('style');
  style.textContent = STYLE;
  document.head.append(style);
  limitWidth(Dimensions.get('window'));
  Dimensions.addEventListener('change', ({ window }) => limitWidth(window));
}
