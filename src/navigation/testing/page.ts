import { act } from '@testing-library/react-native';
import { JSDOM } from 'jsdom';

/** A page with an address, a history and events, for the browser forms of the platform's links. Import it first. */
const { window: page } = new JSDOM('', { url: 'http://localhost/' });

Object.assign(globalThis, {
  addEventListener: page.addEventListener.bind(page),
  removeEventListener: page.removeEventListener.bind(page),
  dispatchEvent: page.dispatchEvent.bind(page),
  CustomEvent: page.CustomEvent,
  document: page.document,
  history: page.history,
  location: page.location,
  open: () => null,
});

/** Sends a link to the running app. */
export const sendLink = (link: string) =>
  act(() => void page.dispatchEvent(new page.CustomEvent('corla-link', { detail: link })));

const setRealTimeout = setTimeout;

/** Presses the system's back button. The page takes real time over it, whatever the test's timers do. */
export async function pressBack(): Promise<void> {
  page.history.back();
  await new Promise((resolve) => setRealTimeout(resolve, 50));
}
