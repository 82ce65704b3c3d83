import { AppState, Linking } from 'react-native';
import { createHeldLinks } from './heldLinks';

const links = createHeldLinks();

export const onLink = links.onLink;

export const deepLinkManager = links.manager;

Linking.addEventListener('url', ({ url }) => links.receive(url));

export const getLaunchLink = (): Promise<string | null> => Linking.getInitialURL();

/** A phone shows no address. */
export function showAddress(_path: string): void {}

export function onAppActive(listener: () => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => state === 'active' && listener());
  return () => subscription.remove();
}
