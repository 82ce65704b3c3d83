/** Gives true when it has dealt with the press. */
type Listener = () => boolean;

const listeners: Listener[] = [];

/**
 * The browser's back button, as a phone's: the latest listener is asked first, and a press that nobody takes leaves
 * the app. One entry of the history is kept in front of the page's own, so that there is something to go back from.
 */
export function onSystemBack(listener: Listener): () => void {
  if (listeners.length === 0) keepEntryInFront();
  listeners.push(listener);
  return () => void listeners.splice(listeners.indexOf(listener), 1);
}

const LOOK_AGAIN_MS = 50;
const PATIENCE_MS = 3000;

/** In a browser the escape key closes a dialog: one that is still coming up has no role yet, and listens soon after. */
function pressEscape(waited = 0): void {
  const press = () => void document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
  const isUp = document.querySelector('[aria-modal="true"][role="dialog"]') !== null;
  if (isUp && waited === 0) press();
  else if (isUp) setTimeout(press, LOOK_AGAIN_MS);
  else if (waited < PATIENCE_MS) setTimeout(() => pressEscape(waited + LOOK_AGAIN_MS), LOOK_AGAIN_MS);
}

/** A dialog over the app gets the press to itself, as on a phone; an alert waits for its answer all the same. */
function pressOnDialog(): boolean {
  if (document.querySelector('dialog[open]')) return true;
  const isOpen = document.querySelector('[aria-modal="true"]') !== null;
  if (isOpen) pressEscape();
  return isOpen;
}

const FRONT = 'corla-front-';

/** The state of the entry in front; nothing before there is one. */
let front: string | undefined;
/** How far the history reached with the first one, and with the one that is in front now. */
let firstLength = 0;
let frontLength = 0;
let isReturning = false;

const isFront = (state: unknown): state is string => typeof state === 'string' && state.startsWith(FRONT);

function pushFront(): void {
  front = FRONT + Date.now();
  history.pushState(front, '');
  frontLength = history.length;
}

function keepEntryInFront(): void {
  if (front !== undefined || typeof history === 'undefined') return;
  if (isFront(history.state)) front = history.state;
  else pushFront();
  frontLength = history.length;
  firstLength = frontLength;
  window.addEventListener('popstate', () => {
    if (history.state !== front) {
      isReturning = true;
      history.forward();
    } else if (isReturning) {
      // Back in front, where the address may be changed again.
      isReturning = false;
      const isTaken = pressOnDialog() || listeners.toReversed().some((listener) => listener());
      if (!isTaken) history.go(firstLength - frontLength - 2);
    }
  });
}

/** Pages in frames leave entries behind, which would swallow presses: once a frame is gone, the app comes in front. */
export function comeInFront(): void {
  if (front !== undefined && history.length > frontLength) pushFront();
}
