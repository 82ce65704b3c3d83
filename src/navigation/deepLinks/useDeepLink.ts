import { onAppActive } from '@platform/device/links';
import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { Linking } from '@/navigation/linking/linking';
import { createDeepLinks, type DeepLinks } from './createDeepLinks';

/** Adds the links from outside the app to the linking of paths and screens. */
export function useDeepLink(linking: Linking): Linking & DeepLinks {
  const dispatch = useDispatch();
  const [deepLinks] = useState(() => createDeepLinks(dispatch));
  useEffect(() => onAppActive(deepLinks.checkPendingDeepLink), [deepLinks]);
  return { ...linking, ...deepLinks };
}
