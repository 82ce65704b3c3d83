/**
 * Blocks presses that were not meant for the control under the finger: the second of two quick taps, after the first
 * one has opened another screen, and a press that began on a screen that has closed meanwhile.
 */

const QUICK_MS = 400;
/** How far apart two quick taps may be to count as one place. */
const REACH = 30;

let movedAt = Number.NEGATIVE_INFINITY;
let last = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0 };
let downAt = Number.NEGATIVE_INFINITY;
let isMouse = false;
let isHeld = false;

/** Call this when a screen or a sheet has opened or closed. */
export function noteMove(): void {
  movedAt = performance.now();
}

// Uses the time of the touch itself, since a busy page receives the event late.
function judge({ clientX: x, clientY: y, timeStamp: at }: MouseEvent, isQuick: boolean): void {
  isHeld = isQuick && Math.hypot(x - last.x, y - last.y) < REACH && movedAt >= last.at;
  // A third tap counts again, since the shopper sees the new screen by then.
  last = { at, x, y };
}

function judgeTap(event: PointerEvent): void {
  downAt = event.timeStamp;
  isMouse = event.pointerType === 'mouse';
  if (isMouse) isHeld = false;
  else judge(event, event.timeStamp - last.at < QUICK_MS);
}

/** For a mouse, the browser itself recognises double clicks. */
function judgeClick(event: MouseEvent): void {
  if (isMouse) judge(event, event.detail > 1);
}

function hold(event: Event): void {
  // Presses by keyboard are never blocked.
  const isKeyboard = event instanceof MouseEvent && event.type === 'click' && event.detail === 0;
  // The press began on a screen that has closed meanwhile.
  const isLeft = event.type === 'click' && movedAt > downAt;
  if (isKeyboard || !(isHeld || isLeft)) return;
  event.stopImmediatePropagation();
  if (event.type === 'click') event.preventDefault();
}

const held = ['pointerdown', 'pointerup', 'touchstart', 'touchend', 'mousedown', 'mouseup', 'click'];

if (typeof document !== 'undefined') {
  globalThis.addEventListener('pointerdown', judgeTap, true);
  globalThis.addEventListener('mousedown', judgeClick, true);
  for (const type of held) globalThis.addEventListener(type, hold, true);
}
