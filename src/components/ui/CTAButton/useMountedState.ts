import { type Dispatch, type RefObject, type SetStateAction, useState } from 'react';

/**
 * State whose setter does nothing once `mountedRef` is no longer true, for work that may end after its screen has
 * gone. Each call of the function that it returns holds one value: `useMountedState(mountedRef)(false)`.
 */
export function useMountedState(mountedRef?: RefObject<boolean>) {
  // The compiler would keep one function for all draws, take its results for constant, and skip the state in it.
  'use no memo';
  return <T>(initial: T | (() => T)): [T, Dispatch<SetStateAction<T>>] => {
    // biome-ignore lint/correctness/useHookAtTopLevel: callers call the function unconditionally, like a hook.
    const [value, setValue] = useState(initial);
    const setMountedState: Dispatch<SetStateAction<T>> = (next) => {
      if (mountedRef?.current) setValue(next);
    };
    return [value, setMountedState];
  };
}
