/*
 * Preserves keyboard focus. Browsers remove it from a button that is disabled for a moment, and from a control that
 * another screen covers, which would send keyboard and screen reader users back to the top of the page.
 */

/** Restores focus when the control is visible again, unless another control has it by then. */
function restoreWhenVisible(control: HTMLElement): void {
  const watcher = new IntersectionObserver((entries) => {
    if (!entries.some(({ isIntersecting }) => isIntersecting)) return;
    watcher.disconnect();
    if (document.activeElement === document.body) control.focus({ preventScroll: true });
  });
  watcher.observe(control);
}

function keepFocusOn(button: HTMLButtonElement): void {
  // `aria-disabled` replaces `disabled`. Clicks are stopped here, or they would reach a tile around the button.
  button.disabled = false;
  button.onclick = (event) => button.ariaDisabled && event.stopPropagation();
  button.focus({ preventScroll: true });
}

function preserveFocus({ target: control }: FocusEvent): void {
  // Text fields have no `tabindex`. They are left out, since focusing them would open a phone's keyboard.
  if (!(control instanceof HTMLElement && control.matches('[tabindex]'))) return;
  if (control instanceof HTMLButtonElement && control.disabled) keepFocusOn(control);
  // A button that waits for the result of a screen above it is both disabled and covered.
  if (!control.checkVisibility()) restoreWhenVisible(control);
}

// React does not report a focus that is lost during a render, so this uses the DOM event.
if (typeof document !== 'undefined') {
  document.addEventListener('focusout', preserveFocus);
}
