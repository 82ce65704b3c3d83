import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { dismissCartNotices } from '@/customer/cart/cart';
import type { RootState } from '@/state/store';

/** Dismisses the bag's notices when the shopper leaves, so that the next visit does not show them again. */
export function useToldNotices(): void {
  const { dispatch, getState } = useStore<RootState>();
  useFocusEffect(
    useCallback(
      () => () => {
        if (getState().cart.notices.length) dismissCartNotices(dispatch);
      },
      [dispatch, getState],
    ),
  );
}
