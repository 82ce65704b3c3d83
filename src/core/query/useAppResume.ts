import { focusManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { AppState } from 'react-native';

/** Tells the query client when the app comes to the front. On a phone there is no window focus that it could watch. */
export function useAppResume(): void {
  useEffect(
    () =>
      focusManager.setEventListener((setInFront) => {
        const subscription = AppState.addEventListener('change', (state) => setInFront(state === 'active'));
        return () => subscription.remove();
      }),
    [],
  );
}
