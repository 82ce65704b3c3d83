import { getUnstored } from './siteStorage';

/** Restarts the app with an empty memory. */
export function restartApp(): void {
  const unstored = getUnstored();
  if (unstored) {
    // The next start finds them in the browser's history.
    history.pushState({ unstored }, '', '/');
    location.reload();
  } else location.assign('/');
}
