import { onAppActive } from '@platform/links';
import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { Linking } from '@/navigation/linking/linking';
import { createDeepLinks, type DeepLinks } from './createDeepLinks';

/** The linking of paths and screens, together with the links that reach the app from outside. */
export function useDeepLink(linking: Linking): Linking & DeepLinks {
  const dispatch = useDispatch();
  const [deepLinks] = useState(() => createDeepLinks(dispatch));
  useEffect(() => onAppActive(deepLinks.checkPendingDeepLink), [deepLinks]);
  return { ...linking, ...deepLinks };
}
