import { BackHandler } from 'react-native';

export function onSystemBack(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}

/** Pages of the web keep their own history here. */
export function comeInFront(): void {}
