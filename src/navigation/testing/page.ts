import { act } from '@testing-library/react-native';
import type { DOMWindow, JSDOM } from 'jsdom';

declare global {
  /** Set by `AppEnvironment`. */
  var openPage: (...args: ConstructorParameters<typeof JSDOM>) => DOMWindow;
}

/** A browser page with URL, history and events, which links need. Import this file first. */
const page = openPage('', { url: 'http://localhost/' });

Object.assign(globalThis, {
  addEventListener: page.addEventListener.bind(page),
  removeEventListener: page.removeEventListener.bind(page),
  dispatchEvent: page.dispatchEvent.bind(page),
  CustomEvent: page.CustomEvent,
  FontFace: class {
    load = async () => this;
  },
  document: Object.assign(page.document, { fonts: new Set() }),
  history: page.history,
  location: page.location,
  open: () => null,
});

export const openDeepLink = (link: string) =>
  act(() => void page.dispatchEvent(new page.CustomEvent('corla-link', { detail: link })));

const awaitPopState = () =>
  new Promise((resolve) => page.addEventListener('popstate', resolve, { once: true }));

/** Presses the system's back button. The app first restores its position in the history, and then handles the press. */
export async function pressBack(): Promise<void> {
  page.history.back();
  await awaitPopState();
  await awaitPopState();
}
