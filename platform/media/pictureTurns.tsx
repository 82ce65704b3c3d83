import { watchReconnection } from '@platform/network/reconnection';
import {
  createContext,
  type PropsWithChildren,
  type RefObject,
  use,
  useEffect,
  useLayoutEffect,
  useRef,
  useSyncExternalStore,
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
    // The screen above has the network to itself.
    for (const picture of pending) if (getTurn(picture.part) === 'never') picture.due = undefined;
    notify();
    planNext();
  }, [isOnShow]);
  return <PartContext value={part}>{children}</PartContext>;
}

type Picture = {
  address?: string;
  /** The address that may load, or has loaded, also while the picture is not on show. */
  due?: string;
  part?: Part;
};

/** The pictures that wait or load, in their order. */
const pending = new Set<Picture>();
/** The pictures that have failed. They wait again once the connection is back. */
const failed = new Set<Picture>();

function leave(picture: Picture, due?: string): void {
  picture.due = due;
  pending.delete(picture);
  failed.delete(picture);
  planNext();
}

watchReconnection(() => {
  for (const picture of failed) pending.add(picture);
  failed.clear();
  planNext();
});

/** The time in which a screen that has just been drawn begins to load its pictures. */
const BEGINNING_MS = 100;
let timer: ReturnType<typeof setTimeout> | undefined;

function planNext(): void {
  clearTimeout(timer);
  timer = setTimeout(beginNext, BEGINNING_MS);
}

function beginNext(): void {
  const pictures = [...pending];
  const next = pictures.find(({ part }) => getTurn(part) === 'next');
  if (!next || pictures.some(({ due }) => due)) return;
  next.due = next.address;
  notify();
}

/** By these functions the pictures look whether they may load. Only those for which that has changed are drawn anew. */
const watchers = new Set<() => void>();

function watch(look: () => void): () => void {
  watchers.add(look);
  return () => watchers.delete(look);
}

function notify(): void {
  for (const look of watchers) look();
}

/**
 * Whether a picture may load: always while it is on show, and in its turn before that. `end` is to be told how it went.
 * A picture that lies on the device needs no turn.
 */
export function usePictureTurn(source: number | string | undefined) {
  const address = typeof source === 'string' && source.startsWith('http') ? source : undefined;
  const part = use(PartContext);
  const own = useRef<Picture>({});
  const isDue = useSyncExternalStore(
    watch,
    () => !address || getTurn(part) === 'now' || own.current.due === address,
  );
  // Layout effects, since a picture may have loaded before others run.
  useLayoutEffect(() => {
    if (!address) return;
    const picture = own.current;
    Object.assign(picture, { address, part });
    pending.add(picture);
    planNext();
    return () => leave(picture);
  }, [address, part]);
  // A picture that comes on show loads now, perhaps once more after a failure.
  useLayoutEffect(() => {
    if (!address || !isDue || own.current.due === address) return;
    own.current.due = address;
    pending.add(own.current);
  }, [address, isDue]);
  return {
    end(outcome: 'failed' | 'loaded') {
      leave(own.current, outcome === 'loaded' ? address : undefined);
      if (address && outcome === 'failed') failed.add(own.current);
      notify();
      // Between two of the next pictures nothing else is about to begin.
      if (getTurn(part) === 'next') beginNext();
    },
    isDue,
  };
}
