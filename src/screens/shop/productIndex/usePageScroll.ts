import { useState } from 'react';
import { scheduleOnRN } from 'react-native-worklets';
import type { ScrollWorklet } from '@/components/ui/ScrollView/ScrollWorklet';
import { useBottomTabVisibilityOnScroll } from '@/navigation/tabBar/scroll/useBottomTabVisibilityOnScroll';

/** The effects of scrolling on a page of products: the tab bar goes and comes, and an open menu closes. */
export function usePageScroll() {
  const { animatedBottomGapStyle, scrollWorklet: moveTabBar } = useBottomTabVisibilityOnScroll();
  const [hasScrolled, setHasScrolled] = useState(false);
  const [isMenuOpen, setMenuOpen] = useState(false);

  const scrollWorklet: ScrollWorklet = (event, context) => {
    'worklet';
    moveTabBar(event, context);
    // The page is drawn anew only when there is something to change.
    if (!hasScrolled) scheduleOnRN(setHasScrolled, true);
    if (isMenuOpen) scheduleOnRN(setMenuOpen, false);
  };
  return { animatedBottomGapStyle, hasScrolled, isMenuOpen, scrollWorklet, setMenuOpen };
}
