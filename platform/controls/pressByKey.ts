/*
 * Makes Enter press links, and Space press checkboxes, tabs and similar controls, as on any web page. react-native-web
 * handles Enter on these controls, and both keys on buttons.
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

// In the capture phase, since react-native-web stops the event at the control.
if (typeof document !== 'undefined') document.addEventListener('keydown', pressByKey, { capture: true });
