import { useEffect } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import productScreen from '@/screens/product/PDP/route';

/** The time in which the first products get their pictures, before the code is loaded. */
const REST_MS = ONE_SECOND_IN_MS;

/** Loads the code of a product's page ahead: nearly every press on a list leads there. */
export function useProductScreen(isListDrawn: boolean): void {
  useEffect(() => {
    if (!isListDrawn) return;
    const timer = setTimeout(() => productScreen.component.prefetch().catch(logError), REST_MS);
    return () => clearTimeout(timer);
  }, [isListDrawn]);
}
