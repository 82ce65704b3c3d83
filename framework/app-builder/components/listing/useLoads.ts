import { useEffect, useRef, useState } from 'react';
import type { ProductIndexRecord } from './ProductIndexRecord';

type Load = () => Promise<ProductIndexRecord>;

/**
 * Loads one thing at a time. A listing that is loaded anew drops whatever was on its way, and no further page is asked for
 * before it is there.
 */
export function useLoads(onLoad: (record: ProductIndexRecord) => void) {
  const [state, setState] = useState<'shown' | 'reloading' | 'turning' | 'failed'>('shown');
  const running = useRef<Load>(undefined);
  useEffect(
    () => () => {
      running.current = undefined;
    },
    [],
  );

  function run(load: Load, onFailure: (error: unknown) => void, onSuccess?: () => void) {
    const ifNewest =
      <T>(settle: (outcome: T) => void) =>
      (outcome: T) => {
        if (running.current !== load) return;
        running.current = undefined;
        settle(outcome);
      };
    const succeed = (record: ProductIndexRecord) => {
      onSuccess?.();
      onLoad(record);
      setState('shown');
    };
    running.current = load;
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
    /** One that fails leaves what is shown. */
    turn(load: Load) {
      if (running.current) return;
      setState('turning');
      run(load, () => setState('shown'));
    },
  };
}
