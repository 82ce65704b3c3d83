/**
 * The second of two quick taps falls on whatever the first one has brought under the finger, and a press that began on a
 * screen which goes meanwhile ends on the next one. Neither is meant for what is there, so it reaches nothing.
 */

const QUICK_MS = 400;
/** How far a finger strays between two taps. */
const REACH = 30;

let movedAt = Number.NEGATIVE_INFINITY;
let last = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0 };
let downAt = Number.NEGATIVE_INFINITY;
let isMouse = false;
let isHeld = false;

/** Another screen or sheet has come, or gone. */
export function noteMove(): void {
  movedAt = performance.now();
}

// A page that is busy with the first tap hears late of the second: what counts is when the finger came down.
function judge({ clientX: x, clientY: y, timeStamp: at }: MouseEvent, isQuick: boolean): void {
  isHeld = isQuick && Math.hypot(x - last.x, y - last.y) < REACH && movedAt >= last.at;
  // Whoever goes on tapping means what is there now.
  last = { at, x, y };
}

function judgeTap(event: PointerEvent): void {
  downAt = event.timeStamp;
  isMouse = event.pointerType === 'mouse';
  if (isMouse) isHeld = false;
  else judge(event, event.timeStamp - last.at < QUICK_MS);
}

/** The browser itself knows which presses of a mouse are a double click. */
function judgeClick(event: MouseEvent): void {
  if (isMouse) judge(event, event.detail > 1);
}

function hold(event: Event): void {
  // The keyboard presses, too, and has no second tap.
  const isKeyboard = event instanceof MouseEvent && event.type === 'click' && event.detail === 0;
  // It began on what has gone meanwhile.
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
