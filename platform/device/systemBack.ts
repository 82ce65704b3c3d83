import { isDialogOpen } from '@platform/layout/isDialogOpen';

/** Returns true if it has handled the press. */
type Listener = () => boolean;

const listeners: Listener[] = [];

/**
 * Makes the browser's back button work like a phone's: listeners run from the newest to the oldest, and if none handles
 * the press, the browser leaves the app. To receive the press, the app keeps an extra entry on top of the browser's
 * history.
 */
export function onSystemBack(listener: Listener): () => void {
  if (listeners.length === 0) ensureBackEntry();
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

const BACK_ENTRY_PREFIX = 'corla-front-';

/** The state of the extra history entry. Undefined until it is pushed. */
let backEntry: string | undefined;
/** The length of the browser's history at the first extra entry, and at the current one. */
let initialLength = 0;
let backEntryLength = 0;
let isReturning = false;

const isBackEntry = (state: unknown): state is string =>
  typeof state === 'string' && state.startsWith(BACK_ENTRY_PREFIX);

function pushBackEntry(): void {
  backEntry = BACK_ENTRY_PREFIX + Date.now();
  history.pushState(backEntry, '');
  backEntryLength = history.length;
}

function ensureBackEntry(): void {
  if (backEntry !== undefined || typeof history === 'undefined') return;
  if (isBackEntry(history.state)) backEntry = history.state;
  else pushBackEntry();
  backEntryLength = history.length;
  initialLength = backEntryLength;
  window.addEventListener('popstate', () => {
    if (history.state !== backEntry) {
      isReturning = true;
      history.forward();
    } else if (isReturning) {
      // Back at the extra entry, where the URL may be changed again.
      isReturning = false;
      const isHandled = pressOnDialog() || listeners.toReversed().some((listener) => listener());
      if (!isHandled) history.go(initialLength - backEntryLength - 2);
    }
  });
}

/**
 * Pushes a new extra entry after a frame has closed. Pages in frames add history entries that would consume back
 * presses.
 */
export function reclaimBackButton(): void {
  if (backEntry !== undefined && history.length > backEntryLength) pushBackEntry();
}
