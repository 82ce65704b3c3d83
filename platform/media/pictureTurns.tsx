import {
  createContext,
  type PropsWithChildren,
  type RefObject,
  use,
  useEffect,
  useRef,
  useState,
} from 'react';

/** A part of the app that comes on show and leaves again, with the part around it. */
type Part = RefObject<{ isOnShow: boolean; around: Part | undefined }>;

/** The part around a picture. The context's value never changes, since all that reads it would be drawn anew. */
const PartContext = createContext<Part | undefined>(undefined);

/**
 * When the pictures in a part of the app load: at once while the part is on show ("now"), one after another as soon as
 * those have loaded or failed ("next"), or not yet ("never").
 */
function getTurn(part: Part | undefined): 'never' | 'next' | 'now' {
  if (!part) return 'now';
  const turn = getTurn(part.current.around);
  if (part.current.isOnShow) return turn;
  return turn === 'now' ? 'next' : 'never';
}

/**
 * For a part that comes on show later, such as the next page, or the screen below: until then, its pictures are the next
 * ones. Those of parts in it that are not on show there wait until it is.
 */
export function InTurn({ children, isOnShow }: PropsWithChildren<{ isOnShow: boolean }>) {
  const part = useRef({ isOnShow, around: use(PartContext) });
  useEffect(() => {
    if (part.current.isOnShow === isOnShow) return;
    part.current.isOnShow = isOnShow;
    for (const takeTurn of pending.values()) takeTurn();
  }, [isOnShow]);
  return <PartContext value={part}>{children}</PartContext>;
}

/** The time in which a screen that has just been drawn begins to load its pictures. */
const BEGINNING_MS = 100;

type Picture = {
  /** The address that has loaded or failed. */
  ended?: string;
  /** Whether it has begun before it was on show; nothing until it begins. */
  isAhead?: boolean;
};

/** The pictures that have not loaded, with the functions that look for their turn. */
const pending = new Map<Picture, () => void>();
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

function planNext(): void {
  if (waiting.size === 0) return;
  clearTimeout(timer);
  timer = setTimeout(beginNext, BEGINNING_MS);
}

function leave(picture: Picture): void {
  for (const pictures of [pending, underWay, waiting]) pictures.delete(picture);
  planNext();
}

/** Lets a picture load when its turn comes. */
function follow(picture: Picture, part: Part | undefined, setDue: (isDue: boolean) => void): void {
  const begin = (isAhead: boolean) => {
    picture.isAhead = isAhead;
    underWay.add(picture);
    setDue(true);
  };
  const takeTurn = () => {
    underWay.delete(picture);
    waiting.delete(picture);
    const turn = getTurn(part);
    if (turn === 'now') {
      begin(false);
    } else if (turn === 'next') {
      if (picture.isAhead === undefined) waiting.set(picture, () => begin(true));
      else underWay.add(picture);
    } else if (picture.isAhead) {
      // The screen above has the network to itself.
      picture.isAhead = undefined;
      setDue(false);
    }
    planNext();
  };
  pending.set(picture, takeTurn);
  takeTurn();
}

/** Whether a picture may load. `end` is to be told of its success or failure. What lies on the device needs no turn. */
export function usePictureTurn(source: number | string | undefined): { end: () => void; isDue: boolean } {
  const address = typeof source === 'string' && source.startsWith('http') ? source : undefined;
  const part = use(PartContext);
  const [isDue, setDue] = useState(() => getTurn(part) === 'now');
  const own = useRef<Picture>({});
  useEffect(() => {
    const picture = own.current;
    if (!address || address === picture.ended) return;
    follow(picture, part, setDue);
    return () => leave(picture);
  }, [address, part]);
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
