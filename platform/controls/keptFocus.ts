/**
 * Keeps the keyboard's focus in its place. Browsers remove it from a button that is disabled for a moment, and from a
 * control that another screen covers, so that a shopper with a keyboard or a screen reader would be back at the top of
 * the page.
 */

/** Returns the focus back when the control is visible again, unless another one has it by then. */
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

function keepFocus({ target: control }: FocusEvent): void {
  // Text fields have no `tabindex`. They are left out, since the focus would open a phone's keyboard.
  if (!(control instanceof HTMLElement && control.matches('[tabindex]'))) return;
  if (control instanceof HTMLButtonElement && control.disabled) stayOn(control);
  // A button that waits for the response of a screen above it is both.
  if (!control.checkVisibility()) returnOnceShown(control);
}

// React does not report a focus that is lost during a render, so the page's own event is used.
if (typeof document !== 'undefined') {
  document.addEventListener('focusout', keepFocus);
}
