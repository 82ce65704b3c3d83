import { InSight } from '@framework/ui-kit/state/InSight';
import { type RefObject, use, useEffect, useEffectEvent, useRef } from 'react';
import { Dimensions, type View } from 'react-native';

const LOOK_MS = 500;

type List = {
  data?: { pages: readonly unknown[] } | null;
  noteShown: (ids: readonly string[]) => void;
};

/**
 * Tells a list in pages which of its cards the shopper sees. They are all drawn, one below the other and about equally
 * high, so this follows from the place of the view around them, which gets the ref. The toolkit doesn't report where a
 * view comes to lie, so it is measured again and again while there is more than one page.
 */
export function useShownCards({ data, noteShown }: List, ids: readonly string[]): RefObject<View | null> {
  const cards = useRef<View>(null);
  const isWatched = use(InSight) && (data?.pages.length ?? 0) > 1;
  const look = useEffectEvent(() =>
    cards.current?.measureInWindow((_x, y, _width, height) => {
      // On a hidden screen the view has no height.
      if (height === 0) return;
      const countAbove = (edge: number) => ((edge - y) / height) * ids.length;
      const first = Math.floor(countAbove(0)) - 1;
      const end = Math.ceil(countAbove(Dimensions.get('window').height)) + 1;
      noteShown(ids.slice(Math.max(0, first), Math.max(0, end)));
    }),
  );
  useEffect(() => {
    if (!isWatched) return;
    look();
    const timer = setInterval(() => look(), LOOK_MS);
    return () => clearInterval(timer);
  }, [isWatched]);
  return cards;
}
