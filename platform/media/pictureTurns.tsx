import { createContext, type PropsWithChildren, use, useEffect, useRef, useState } from 'react';

/**
 * When the pictures in a part of the app load: at once while the part is on show ("now"), one after another as soon as
 * those have loaded or failed ("next"), or not yet ("never").
 */
const PictureTurn = createContext<'never' | 'next' | 'now'>('now');

/**
 * For a part that comes on show later, such as the next page, or the screen below: until then, its pictures are the next
 * ones. Those of parts in it that are not on show there wait until it is.
 */
export function InTurn({ children, isOnShow }: PropsWithChildren<{ isOnShow: boolean }>) {
  const turn = use(PictureTurn);
  const later = turn === 'now' ? 'next' : 'never';
  return <PictureTurn value={isOnShow ? turn : later}>{children}</PictureTurn>;
}

/** The time in which a screen that has just been drawn begins to load its pictures. */
const BEGINNING_MS = 100;

type Picture = {
  /** The address that has loaded or failed. */
  ended?: string;
  /** Whether it has begun before it was on show. */
  isAhead?: boolean;
};

const underWay = new Set<Picture>();
/** The next pictures in their order, with the functions that let them begin. */
const waiting = new Map<Picture, () => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

function beginNext(): void {
  const [next] = waiting;
  if (!next || underWay.size > 0) return;
  const [picture, begin] = next;
  waiting.delete(picture);
  begin();
}

function leave(picture: Picture): void {
  underWay.delete(picture);
  waiting.delete(picture);
  planNext();
}

function planNext(): void {
  if (waiting.size === 0) return;
  clearTimeout(timer);
  timer = setTimeout(beginNext, BEGINNING_MS);
}

/** Whether a picture may load. `end` is to be told of its success or failure. What lies on the device needs no turn. */
export function usePictureTurn(source: number | string | undefined): { end: () => void; isDue: boolean } {
  const address = typeof source === 'string' && source.startsWith('http') ? source : undefined;
  const turn = use(PictureTurn);
  const [isDue, setDue] = useState(turn === 'now');
  if (turn === 'now' && !isDue) setDue(true);
  const own = useRef<Picture>({});
  useEffect(() => {
    const picture = own.current;
    if (!address || address === picture.ended) return;
    if (turn === 'now') picture.isAhead = false;
    if (turn === 'never') {
      // The screen above has the network to itself.
      if (picture.isAhead) setDue(false);
      return;
    }
    if (isDue) {
      underWay.add(picture);
    } else {
      waiting.set(picture, () => {
        picture.isAhead = true;
        setDue(true);
      });
      planNext();
    }
    return () => leave(picture);
  }, [address, isDue, turn]);
  return {
    end() {
      const picture = own.current;
      picture.ended = address;
      leave(picture);
      // Between two of the next pictures nothing else is about to begin.
      if (picture.isAhead) beginNext();
    },
    isDue: isDue || !address,
  };
}
