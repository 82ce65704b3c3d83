import { useRef } from 'react';
import type { View } from 'react-native';

/** Returns props for a view that may be out of view. The Tab key and screen readers then skip its content. */
export function useInertUnless(isInView: boolean) {
  const ref = useRef<View>(null);
  return { ref, ...(!isInView && { 'aria-hidden': true, inert: true }) };
}
