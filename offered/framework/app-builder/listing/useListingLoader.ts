import { useEffect, useRef, useState } from 'react';
import type { ProductIndexRecord } from './ProductIndexRecord';

type Load = () => Promise<ProductIndexRecord>;

/**
 * Loads a product listing and its further pages, one at a time. Reloading the listing drops the response of a previous
 * load, and no further page is requested until the listing has loaded.
 */
export function useListingLoader(onLoad: (record: ProductIndexRecord) => void) {
  const [state, setState] = useState<'ready' | 'reloading' | 'loading-page' | 'failed'>('ready');
  const newestLoad = useRef<Load>(undefined);
  useEffect(
    () => () => {
      newestLoad.current = undefined;
    },
    [],
  );

  function run(load: Load, onFailure: (error: unknown) => void, onSuccess?: () => void) {
    const ifNewest =
      <T>(settle: (outcome: T) => void) =>
      (outcome: T) => {
        if (newestLoad.current !== load) return;
        newestLoad.current = undefined;
        settle(outcome);
      };
    const succeed = (record: ProductIndexRecord) => {
      onSuccess?.();
      onLoad(record);
      setState('ready');
    };
    newestLoad.current = load;
    load().then(ifNewest(succeed), ifNewest(onFailure));
  }

  return {
    state,
    reload(load: Load, onSuccess?: () => void) {
      const fail = (error: unknown) => {
        console.error('A product list could not be loaded:', error);
        setState('failed');
      };
      setState('reloading');
      run(load, fail, onSuccess);
    },
    /** Loads a further page. On failure, the visible products stay. */
    loadPage(load: Load) {
      if (newestLoad.current) return;
      setState('loading-page');
      run(load, () => setState('ready'));
    },
  };
}
