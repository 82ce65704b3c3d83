import { focusManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { AppState } from 'react-native';

/**
 * Notifies the query client when the app comes to the foreground. A phone has no window focus that it could observe.
 */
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
