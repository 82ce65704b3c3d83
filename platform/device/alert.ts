/*
 * Shows an alert as a modal dialog element in the page, after recording the call. Each call builds
 * its own element with its own style, and pressing a button closes it, which also removes it from
 * the page.
 */
import { recordCall } from '@platform/vendors/recordedCalls';
import type { Alert } from './alert.types';

const STYLE = `
  .corla-alert { width: min(300px, calc(100% - 48px)); padding: 24px 24px 12px; border: 0; border-radius: 12px; outline: 0; font: 14px/1.5 'Proxima Nova', sans-serif; color: #1f2022; }
  .corla-alert::backdrop { background: rgb(0 0 0 / .45); }
  .corla-alert h2 { margin: 0 0 8px; font-size: 17px; font-weight: 600; line-height: 1.3; }
  .corla-alert p { margin: 0; color: #565555; }
  .corla-alert menu { display: flex; justify-content: flex-end; gap: 4px; margin: 16px -12px 0 0; padding: 0; }
  .corla-alert button { min-height: 44px; padding: 0 12px; border: 0; background: none; font: inherit; font-weight: 600; cursor: pointer; }
`;

function createElement(name: string, text: string): HTMLElement {
  const element = document.createElement(name);
  // Set as plain text, so markup in a title or message appears literally instead of being parsed.
  element.textContent = text;
  return element;
}

/** Shows a system dialog over everything else. */
export function showAlert(alert: Alert): void {
  recordCall('alert', 'showAlert', alert);
  // Tests without a DOM only read the recorded call.
  if (typeof document === 'undefined') return;
  const dialog = document.createElement('dialog');
  dialog.className = 'corla-alert';
  dialog.role = 'alertdialog';
  dialog.ariaLabel = alert.title;
  // Lets the script focus the dialog itself, without adding it to the tab order.
  dialog.tabIndex = -1;
  const menu = document.createElement('menu');
  for (const { label, onPress } of alert.buttons) {
    const button = createElement('button', label);
    button.onclick = () => {
      // Closes before the callback runs, so an alert that `onPress` opens doesn't stack on this
      // one.
      dialog.close();
      onPress?.();
    };
    menu.append(button);
  }
  dialog.append(
    createElement('style', STYLE),
    createElement('h2', alert.title),
    createElement('p', alert.message),
    menu,
  );
  dialog.onclose = () => dialog.remove();
  // As on a phone, Escape closes neither the alert nor a dialog below it.
  dialog.onkeydown = (event) => {
    if (event.key === 'Escape') event.preventDefault();
  };
  // Stops only listeners that wait for the event to bubble up. The one from `closeOnEscape` runs
  // earlier, in the capture phase, and relies on `isDialogOpen` instead.
  dialog.onkeyup = (event) => event.stopPropagation();
  document.body.append(dialog);
  // Throws if the dialog isn't in the document yet, so it must be appended first.
  dialog.showModal();
  // Otherwise the first button would look selected.
  dialog.focus();
}
