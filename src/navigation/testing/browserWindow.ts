import { act } from '@testing-library/react-native';
import type { DOMWindow, JSDOM } from 'jsdom';

declare global {
  /** Set by Jest's environment, `tests/setup/AppEnvironment.cjs`. */
  var createJsdomWindow: (...args: ConstructorParameters<typeof JSDOM>) => DOMWindow;
}

/** A browser window with URL, history and events, which links need. Import this file first. */
const browserWindow = createJsdomWindow('', { url: 'http://localhost/' });

Object.assign(globalThis, {
  addEventListener: browserWindow.addEventListener.bind(browserWindow),
  removeEventListener: browserWindow.removeEventListener.bind(browserWindow),
  dispatchEvent: browserWindow.dispatchEvent.bind(browserWindow),
  CustomEvent: browserWindow.CustomEvent,
  FontFace: class {
    load = async () => this;
  },
  document: Object.assign(browserWindow.document, { fonts: new Set() }),
  history: browserWindow.history,
  location: browserWindow.location,
  open: () => null,
});

export const openDeepLink = (link: string) =>
  act(() => void browserWindow.dispatchEvent(new browserWindow.CustomEvent('corla-link', { detail: link })));

const awaitPopState = () =>
  new Promise((resolve) => browserWindow.addEventListener('popstate', resolve, { once: true }));

/** Presses the system's back button. The app first restores its position in the history, and then handles the press. */
export async function pressBack(): Promise<void> {
  browserWindow.history.back();
  await awaitPopState();
  await awaitPopState();
}
