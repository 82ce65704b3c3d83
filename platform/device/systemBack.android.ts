import { BackHandler } from 'react-native';

export function onSystemBack(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}

/** Does nothing, since web views have their own history on Android. */
export function reclaimBackButton(): void {}
