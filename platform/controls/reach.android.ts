import { requireNativeModule } from 'expo';
import { useEffect, useRef } from 'react';
import { findNodeHandle, type View } from 'react-native';

/** See `native/KeyboardReach.kt`. */
type KeyboardReach = { setReachable(view: number, isReachable: boolean): Promise<void> };

function setReachable(view: View | null, isReachable: boolean): void {
  const id = findNodeHandle(view);
  if (!id) return;
  requireNativeModule<KeyboardReach>('KeyboardReach').setReachable(id, isReachable).catch(console.warn);
}

/** Props for a view that may be out of view: a keyboard and a screen reader then skip what lies in it. */
export function useReach(isInSight: boolean) {
  const ref = useRef<View>(null);
  useEffect(() => {
    if (isInSight) return;
    // The system may not have the view before its next frame.
    const frame = requestAnimationFrame(() => setReachable(ref.current, false));
    return () => {
      cancelAnimationFrame(frame);
      setReachable(ref.current, true);
    };
  }, [isInSight]);
  return { 'aria-hidden': !isInSight, collapsable: false, ref };
}
