/**
 * Listens to links that arrive while the app runs. Browsers don't have these: dispatch the event "corla-link", with the
 * link as its detail, to simulate one.
 */
export function onLink(listener: (link: string) => void): () => void {
  const follow = (event: Event) => event instanceof CustomEvent && listener(String(event.detail));
  addEventListener('corla-link', follow);
  return () => removeEventListener('corla-link', follow);
}

/**
 * Returns the link that launched the app, or a later one that arrived before `onLink` was called. In a browser, this is
 * the page's own path.
 */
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
