import { isDialogOpen } from '@platform/layout/openDialog';

/** Returns true if it has handled the press. */
type Listener = () => boolean;

const listeners: Listener[] = [];

/**
 * Makes the browser's back button work like a phone's: the latest listener comes first, and if no listener handles the
 * press, the app is left. To receive the press, the app keeps an extra entry on top of the browser's history.
 */
export function onSystemBack(listener: Listener): () => void {
  if (listeners.length === 0) keepEntryInFront();
  listeners.push(listener);
  return () => void listeners.splice(listeners.indexOf(listener), 1);
}

/**
 * Sends the press to an open dialog instead of the listeners, as on a phone. An alert stays open until one of its
 * buttons is pressed.
 */
function pressOnDialog(): boolean {
  if (document.querySelector('dialog[open]')) return true;
  const isOpen = isDialogOpen();
  if (isOpen) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
  return isOpen;
}

const FRONT = 'corla-front-';

/** The state of the extra history entry; undefined before there is one. */
let front: string | undefined;
/** The length of the browser's history at the first extra entry, and at the current one. */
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
      // Back at the extra entry, where the URL may be changed again.
      isReturning = false;
      const isTaken = pressOnDialog() || listeners.toReversed().some((listener) => listener());
      if (!isTaken) history.go(firstLength - frontLength - 2);
    }
  });
}

/**
 * Pushes a new extra entry after a frame has closed. Pages in frames leave entries in the history, which would swallow
 * presses.
 */
export function comeInFront(): void {
  if (front !== undefined && history.length > frontLength) pushFront();
}
