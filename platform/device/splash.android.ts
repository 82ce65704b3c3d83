import { hide, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

/** The longest time for the splash image. After that, even a failed start shows its error. */
const LONGEST_MS = 8000;
const FADING_MS = 100;

let lateScreens = 0;

/** Keeps the splash image. Otherwise it would disappear with the first view, which is still empty. */
export function keepSplash(): void {
  preventAutoHideAsync().catch(() => undefined);
  setOptions({ duration: FADING_MS });
  setTimeout(hide, LONGEST_MS);
}

/** Ends the splash image when the screens are there, unless one of their parts is still loading. */
export const endSplash = (): void => queueMicrotask(() => lateScreens === 0 && hide());

/** Keeps the splash image over a screen that is still loading. Returns the function to call when it has loaded. */
export function coverLoadingScreen(): () => void {
  lateScreens += 1;
  return () => {
    lateScreens -= 1;
    endSplash();
  };
}
