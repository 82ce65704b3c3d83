import { useSyncExternalStore } from 'react';
import { AccessibilityInfo, type EmitterSubscription } from 'react-native';

/** The system's last response, so that whatever is rendered later has it from the start. */
let isOn = false;

// A feed has dozens of readers, and one of them asks for all.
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

/** Whether a screen reader is on. */
export const useScreenReader = (): boolean => useSyncExternalStore(subscribe, () => isOn);
