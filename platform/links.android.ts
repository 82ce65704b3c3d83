import { requireNativeModule } from 'expo';
import { AppState, Linking } from 'react-native';
import { createHeldLinks } from './heldLinks';

const links = createHeldLinks();

export const onLink = links.onLink;

export const deepLinkManager = links.manager;

Linking.addEventListener('url', ({ url }) => links.receive(url));

export async function getLaunchLink(): Promise<string | null> {
  const link = await Linking.getInitialURL();
  // See `native/LaunchLinkModule.kt`.
  const isNew = await requireNativeModule<{ take(): Promise<boolean> }>('LaunchLink').take();
  return isNew ? link : null;
}

/** A phone shows no address. */
export function showAddress(_path: string): void {}

export function onAppActive(listener: () => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => state === 'active' && listener());
  return () => subscription.remove();
}
