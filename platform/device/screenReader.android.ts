import { useSyncExternalStore } from 'react';
import { AccessibilityInfo, type EmitterSubscription } from 'react-native';

/** The latest known state, so that components which mount later have it from their first render. */
let isOn = false;

// A feed has dozens of subscribers, which share one native listener.
const readers = new Set<() => void>();
let listener: EmitterSubscription | undefined;

function note(isNow: boolean): void {
  isOn = isNow;
  for (const read of readers) read();
}

function subscribe(read: () => void): () => void {
  if (!readers.size) {
    listener = AccessibilityInfo.addEventListener('screenReaderChanged', note);
    AccessibilityInfo.isScreenReaderEnabled().then(note, console.warn);
  }
  readers.add(read);
  return () => {
    readers.delete(read);
    if (!readers.size) listener?.remove();
  };
}

/** Returns whether a screen reader is on. */
export const useScreenReader = (): boolean => useSyncExternalStore(subscribe, () => isOn);
