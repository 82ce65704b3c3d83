import { requireNativeModule } from 'expo';
import { AppState, Linking } from 'react-native';

/** Marks the latest link as followed, and returns whether it was new. See `native/LaunchLink.kt`. */
const markFollowed = () => requireNativeModule<{ take(): Promise<boolean> }>('LaunchLink').take();

export function onLink(listener: (link: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => {
    listener(url);
    markFollowed().catch(() => undefined);
  });
  return () => subscription.remove();
}

export async function getLaunchLink(): Promise<string | null> {
  const link = await Linking.getInitialURL();
  return (await markFollowed()) ? link : null;
}

/** Does nothing, since a phone has no address bar. */
export function updateAddressBar(_path: string): void {}

export function onAppActive(listener: () => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => state === 'active' && listener());
  return () => subscription.remove();
}
