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

/** Returns props for a view that may be out of view. The keyboard and screen readers then skip its content. */
export function useInertUnless(isInView: boolean) {
  const ref = useRef<View>(null);
  useEffect(() => {
    if (isInView) return;
    // The native view may not exist before the next frame.
    const frame = requestAnimationFrame(() => setReachable(ref.current, false));
    return () => {
      cancelAnimationFrame(frame);
      setReachable(ref.current, true);
    };
  }, [isInView]);
  return { 'aria-hidden': !isInView, collapsable: false, ref };
}
