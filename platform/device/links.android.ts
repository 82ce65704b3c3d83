import { requireNativeModule } from 'expo';
import { AppState, Linking } from 'react-native';
import { createPendingLinks } from './pendingLinks';

const links = createPendingLinks();

export const onLink = links.onLink;

export const deepLinkManager = links.manager;

/** Marks the latest link as followed, and returns whether it was new. See `native/LaunchLink.kt`. */
const markFollowed = () => requireNativeModule<{ take(): Promise<boolean> }>('LaunchLink').take();

Linking.addEventListener('url', ({ url }) => {
  links.receive(url);
  markFollowed().catch(() => undefined);
});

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
