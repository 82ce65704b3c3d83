/**
 * A browser takes the focus from a button that is disabled, be it for a moment, and from what another screen covers.
 * Whoever goes by keyboard or reader would be back at the top of the page: here they keep their place.
 */

/** Unless something else has the focus by then. */
function returnOnceShown(control: HTMLElement): void {
  const watcher = new IntersectionObserver((entries) => {
    if (!entries.some(({ isIntersecting }) => isIntersecting)) return;
    watcher.disconnect();
    if (document.activeElement === document.body) control.focus({ preventScroll: true });
  });
  watcher.observe(control);
}

function stayOn(button: HTMLButtonElement): void {
  // `aria-disabled` still tells of it. But now its clicks would reach a tile that it lies on.
  button.disabled = false;
  button.onclick = (event) => button.ariaDisabled && event.stopPropagation();
  button.focus({ preventScroll: true });
}

/** The control from which the focus came into each dialog. */
const openers = new WeakMap<Element, HTMLElement>();

const findDialog = (control: HTMLElement) => control.closest('[aria-modal=true]');

function noteOpener({ relatedTarget: opener, target: control }: FocusEvent): void {
  const dialog = control instanceof HTMLElement && findDialog(control);
  if (dialog && opener instanceof HTMLElement && !dialog.contains(opener)) openers.set(dialog, opener);
}

/** A dialog may have been opened from another one, which has gone before it. */
function findOpener(control: HTMLElement): HTMLElement | undefined {
  const dialog = findDialog(control);
  const opener = dialog ? openers.get(dialog) : undefined;
  return opener && !opener.isConnected ? findOpener(opener) : opener;
}

/** The toolkit itself gives the focus back only to what is still there. */
function leaveDialog(control: HTMLElement): void {
  if (!control.isConnected && document.activeElement === document.body) findOpener(control)?.focus();
}

function keepFocus({ target: control }: FocusEvent): void {
  // Text fields have no such attribute: they would bring up a phone's keyboard.
  if (!(control instanceof HTMLElement && control.matches('[tabindex]'))) return;
  if (control instanceof HTMLButtonElement && control.disabled) stayOn(control);
  else if (!control.checkVisibility()) returnOnceShown(control);
  setTimeout(leaveDialog, 0, control);
}

// React hears nothing of what is lost while it draws.
if (typeof document !== 'undefined') {
  document.addEventListener('focusin', noteOpener);
  document.addEventListener('focusout', keepFocus);
}
