/**
 * Keeps the keyboard's focus in its place. Browsers remove it from a button that is disabled for a moment, and from a
 * control that another screen covers, so that a shopper with a keyboard or a screen reader would be back at the top of
 * the page.
 */

/** Gives the focus back when the control is visible again, unless another one has it by then. */
function returnOnceShown(control: HTMLElement): void {
  const watcher = new IntersectionObserver((entries) => {
    if (!entries.some(({ isIntersecting }) => isIntersecting)) return;
    watcher.disconnect();
    if (document.activeElement === document.body) control.focus({ preventScroll: true });
  });
  watcher.observe(control);
}

function stayOn(button: HTMLButtonElement): void {
  // `aria-disabled` marks the button in place of `disabled`. Its clicks are stopped here, or they would reach a tile
  // around it.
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
  // Text fields have no `tabindex`. They are left out, since the focus would open a phone's keyboard.
  if (!(control instanceof HTMLElement && control.matches('[tabindex]'))) return;
  if (control instanceof HTMLButtonElement && control.disabled) stayOn(control);
  else if (!control.checkVisibility()) returnOnceShown(control);
  setTimeout(leaveDialog, 0, control);
}

// React does not report a focus that is lost during a render, so the page's own event is used.
if (typeof document !== 'undefined') {
  document.addEventListener('focusin', noteOpener);
  document.addEventListener('focusout', keepFocus);
}
