import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { logError } from '@/core/logging/console';
import type { Dispatch } from '@/core/store/actionTypes';
import { useStoreFlag } from '@/core/store/flags';

/** Loaded only when it is needed, since the first screen must not wait for the shop. */
async function reopen(dispatch: Dispatch): Promise<void> {
  const { reopenShop } = await import('@/customer/cart/reopenShop');
  await reopenShop(dispatch);
}

/** Reads the shop anew once the device's language, and with it that of the app's texts, has changed. */
export function useShopLanguage(): void {
  const dispatch = useDispatch();
  const language = useStoreFlag('locale')?.language;
  const asked = useRef(language);
  useEffect(() => {
    const hasChanged = asked.current !== undefined && asked.current !== language;
    asked.current = language;
    if (hasChanged) reopen(dispatch).catch(logError);
  }, [dispatch, language]);
}
