import { getUnstored } from '@platform/storage/siteStorage';

/** Restarts the app with an empty memory. */
export function restartApp(): void {
  const unstored = getUnstored();
  if (unstored) {
    // The next start takes them from the browser's history. One more entry there would hold up the back button.
    history.replaceState({ before: history.state, unstored }, '', '/');
    location.reload();
  } else location.assign('/');
}
