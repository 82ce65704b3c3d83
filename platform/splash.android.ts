import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** An app that could not start shows what it has to say for itself. */
const LONGEST_MS = 8000;

let lateScreens = 0;

/** Called as the app starts: otherwise the splash picture goes with the first view, which is empty. */
export function keepSplash(): void {
  preventAutoHideAsync().catch(() => undefined);
  setTimeout(hide, LONGEST_MS);
}

/** Called when the screens are there. Under one that is still loading may be another: only the last ends the splash. */
export const endSplash = (): void => queueMicrotask(() => lateScreens === 0 && hide());

/** Keeps the splash picture, if it is still there, over a screen that is loading; gives what ends that. */
export function coverLateScreen(): () => void {
  lateScreens += 1;
  return () => {
    lateScreens -= 1;
    endSplash();
  };
}
