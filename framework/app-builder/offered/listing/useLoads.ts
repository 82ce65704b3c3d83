import type { ProductIndexRecord } from '@framework/app-builder/components/listing/ProductIndexRecord';
import { useEffect, useRef, useState } from 'react';

type Load = () => Promise<ProductIndexRecord>;

/**
 * Loads a product listing and its further pages, one at a time. Reloading the listing drops the response of a previous
 * load, and no further page is requested until the listing has loaded.
 */
export function useLoads(onLoad: (record: ProductIndexRecord) => void) {
  const [state, setState] = useState<'shown' | 'reloading' | 'turning' | 'failed'>('shown');
  const services = useRef<Load>(undefined);
  useEffect(
    () => () => {
      services.current = undefined;
    },
    [],
  );

  function run(load: Load, onFailure: (error: unknown) => void, onSuccess?: () => void) {
    const ifNewest =
      <T>(settle: (outcome: T) => void) =>
      (outcome: T) => {
        if (services.current !== load) return;
        services.current = undefined;
        settle(outcome);
      };
    const succeed = (record: ProductIndexRecord) => {
      onSuccess?.();
      onLoad(record);
      setState('shown');
    };
    services.current = load;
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
    turn(load: Load) {
      if (services.current) return;
      setState('turning');
      run(load, () => setState('shown'));
    },
  };
}
