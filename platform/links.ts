import { createHeldLinks } from './heldLinks';

const links = createHeldLinks();

/** Links that arrive while the app runs. */
export const onLink = links.onLink;

/** The native module "DeepLinkManager". */
export const deepLinkManager = links.manager;

// A page has no links of its own: whoever wants to send one dispatches this event with the link as its detail.
globalThis.window?.addEventListener?.('corla-link', (event) => {
  if (event instanceof CustomEvent) links.receive(String(event.detail));
});

/** The link that launched the app: the page's own path stands for one. */
export async function getLaunchLink(): Promise<string | null> {
  const { pathname, search } = location;
  return pathname === '/' ? null : `corla://${pathname.slice(1)}${search}`;
}

/** Shows the path of the screen on show as the page's address. */
export function showAddress(path: string): void {
  history.replaceState(history.state, '', path);
}

/** Runs each time the app comes to the front again. */
export function onAppActive(listener: () => void): () => void {
  const hear = () => document.visibilityState === 'visible' && listener();
  document.addEventListener('visibilitychange', hear);
  return () => document.removeEventListener('visibilitychange', hear);
}
