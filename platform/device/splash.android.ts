import { hide, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

/** The maximum time for the splash screen. After that, even a failed start shows its error. */
const MAX_DURATION_MS = 8000;
const FADE_MS = 100;

let loadingScreens = 0;

/** Keeps the splash screen visible. By default, it disappears with the first view, which is still empty. */
export function keepSplashVisible(): void {
  preventAutoHideAsync().catch(() => undefined);
  setOptions({ duration: FADE_MS });
  setTimeout(hide, MAX_DURATION_MS);
}

/** Hides the splash screen, unless a lazy part of the first screen is still loading. */
export const hideSplash = (): void => queueMicrotask(() => loadingScreens === 0 && hide());

/** Keeps the splash screen visible while a screen loads. Returns the function to call when it has loaded. */
export function keepSplashWhileLoading(): () => void {
  loadingScreens += 1;
  return () => {
    loadingScreens -= 1;
    hideSplash();
  };
}
