import { useSyncExternalStore } from 'react';
import { AccessibilityInfo, type EmitterSubscription } from 'react-native';

/** The latest known state, so that components which mount later have it from their first render. */
let isScreenReaderOn = false;

// A feed has dozens of subscribers, which share one native listener.
const subscribers = new Set<() => void>();
let listener: EmitterSubscription | undefined;

function update(isEnabled: boolean): void {
  isScreenReaderOn = isEnabled;
  for (const notify of subscribers) notify();
}

function subscribe(notify: () => void): () => void {
  if (!subscribers.size) {
    listener = AccessibilityInfo.addEventListener('screenReaderChanged', update);
    AccessibilityInfo.isScreenReaderEnabled().then(update, console.warn);
  }
  subscribers.add(notify);
  return () => {
    subscribers.delete(notify);
    if (!subscribers.size) listener?.remove();
  };
}

export const useScreenReader = (): boolean => useSyncExternalStore(subscribe, () => isScreenReaderOn);
