/**
 * Has Enter press links, and Space press choices, as on any web page. The toolkit sees to Enter on choices, and to both keys
 * on buttons.
 */

const keys = new Map([
  ['checkbox', ' '],
  ['link', 'Enter'],
  ['menuitem', ' '],
  ['radio', ' '],
  ['switch', ' '],
  ['tab', ' '],
]);

function pressByKey(event: KeyboardEvent): void {
  const { key, repeat, target: control } = event;
  if (!(control instanceof HTMLElement) || keys.get(control.role ?? '') !== key) return;
  event.stopPropagation();
  // Otherwise Space also scrolls the page, and Enter also presses what the link has opened.
  event.preventDefault();
  if (!repeat) control.click();
}

// On the way down, since the toolkit stops the event at the control.
if (typeof document !== 'undefined') document.addEventListener('keydown', pressByKey, { capture: true });
