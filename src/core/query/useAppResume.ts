import { focusManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { AppState } from 'react-native';

/** Notifies the query client when the app comes to the foreground, since phones have no window focus events. */
export function useAppResume(): void {
  useEffect(
    () =>
      focusManager.setEventListener((setFocused) => {
        const subscription = AppState.addEventListener('change', (state) => setFocused(state === 'active'));
        return () => subscription.remove();
      }),
    [],
  );
}
