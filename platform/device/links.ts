import { createPendingLinks } from './pendingLinks';

const links = createPendingLinks();

/** Listens to links that arrive while the app runs. */
export const onLink = links.onLink;

/** The native module "DeepLinkManager". */
export const deepLinkManager = links.manager;

// Simulates a deep link, which browsers don't have: dispatch this event with the link as its detail.
globalThis.window?.addEventListener?.('corla-link', (event) => {
  if (event instanceof CustomEvent) links.receive(String(event.detail));
});

/** Returns the link that launched the app; in a browser, the page's own path. */
export async function getLaunchLink(): Promise<string | null> {
  const { pathname, search } = location;
  return pathname === '/' ? null : `corla://${pathname.slice(1)}${search}`;
}

/** Shows a screen's path in the address bar. */
export function updateAddressBar(path: string): void {
  history.replaceState(history.state, '', path);
}

/** Calls the listener whenever the app comes to the foreground. */
export function onAppActive(listener: () => void): () => void {
  const onChange = () => document.visibilityState === 'visible' && listener();
  document.addEventListener('visibilitychange', onChange);
  return () => document.removeEventListener('visibilitychange', onChange);
}
