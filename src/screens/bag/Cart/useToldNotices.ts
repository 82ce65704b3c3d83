import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { dismissCartNotices } from '@/customer/cart/cart';
import type { RootState } from '@/state/store';

/** What the bag has told the shopper is not told again on their next visit. */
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
