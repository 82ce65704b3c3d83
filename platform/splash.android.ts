import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** Without this, the splash picture goes with the first view, which is empty. */
export const keepSplash = (): void => void preventAutoHideAsync().catch(() => undefined);

export const endSplash = (): void => hide();
