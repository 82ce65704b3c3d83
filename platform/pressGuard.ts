/**
 * The second of two quick taps falls on whatever the first one has brought under the finger. It is meant for nothing
 * there, so it reaches nothing.
 */

const QUICK_MS = 400;
/** How far a finger strays between two taps. */
const REACH = 30;

let movedAt = Number.NEGATIVE_INFINITY;
let first = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0 };
let isHeld = false;

/** Another screen or sheet has come, or gone. */
export function noteMove(): void {
  movedAt = Date.now();
}

function judge({ clientX: x, clientY: y }: PointerEvent): void {
  const at = Date.now();
  const isSecond = at - first.at < QUICK_MS && Math.hypot(x - first.x, y - first.y) < REACH;
  isHeld = isSecond && movedAt >= first.at;
  if (!isHeld) first = { at, x, y };
}

function hold(event: Event): void {
  // The keyboard presses, too, and has no second tap.
  const isKeyboard = event instanceof MouseEvent && event.type === 'click' && event.detail === 0;
  if (!isHeld || isKeyboard) return;
  event.stopImmediatePropagation();
  if (event.type === 'click') event.preventDefault();
}

const held = ['pointerdown', 'pointerup', 'touchstart', 'touchend', 'mousedown', 'mouseup', 'click'];

if (typeof document !== 'undefined') {
  globalThis.addEventListener('pointerdown', judge, true);
  for (const type of held) globalThis.addEventListener(type, hold, true);
}
