import { type Dispatch, type RefObject, type SetStateAction, useState } from 'react';

/**
 * State that no longer changes when `mountedRef` is false, for work that may end after its screen has closed. Each call
 * of the returned function creates one state: `useMountedState(mountedRef)(false)`.
 */
export function useMountedState(mountedRef?: RefObject<boolean>) {
  // The compiler would treat the returned function's results as constant, and skip the state in it.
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
