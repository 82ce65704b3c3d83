import { focusManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { AppState } from 'react-native';

/** A phone's app has no window that could get the focus back: the system tells when it comes to the front. */
export function useReturnsToApp(): void {
  useEffect(
    () =>
      focusManager.setEventListener((setInFront) => {
        const subscription = AppState.addEventListener('change', (state) => setInFront(state === 'active'));
        return () => subscription.remove();
      }),
    [],
  );
}
