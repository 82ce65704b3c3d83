import { type MouseEvent, type PointerEvent, useRef } from 'react';
import { FlatList, type ViewStyle } from 'react-native';
import type { HorizontalListProps } from './horizontalList.types';

type Place = { x: number; y: number; time: number };
type Hold = {
  /** Where the list stood when it was taken hold of. */
  left: number;
  /** From where it was taken hold of to where the finger is now. */
  way: [start: Place, ...Place[]];
  isDragging: boolean;
};

/** How far a finger goes before it moves the list: until then it may mean to press. */
const SLOP = 8;
/** How much of its way tells how fast the finger is when it lets go. */
const MEMORY_MS = 100;
/** How long a free list would run on at that speed. */
const GLIDE_MS = 300;

const getPlace = ({ clientX: x, clientY: y, timeStamp: time }: MouseEvent): Place => ({ x, y, time });

function getVelocity(way: Place[], now: number): number {
  const recent = way.filter(({ time }) => now - time < MEMORY_MS);
  const [first] = recent;
  const last = recent.at(-1);
  return first && last && last.time > first.time ? (last.x - first.x) / (last.time - first.time) : 0;
}

/** The nearest multiple of the interval; the end of the list counts as one. */
function getRest({ scrollLeft: left, scrollWidth, clientWidth }: Element, interval: number): number {
  const before = Math.floor(left / interval) * interval;
  const after = Math.min(before + interval, scrollWidth - clientWidth);
  return left - before < after - left ? before : after;
}

// The toolkit has put a method of its own in the place of the element's `scrollTo`.
const glideTo = (list: Element, left: number) => list.scroll({ left, behavior: 'smooth' });

/**
 * A browser scrolls by finger and wheel alone, tells nobody of a drag, and stops anywhere. So a list that snaps is
 * moved here, by finger as by mouse, and a free one by mouse.
 */
export function HorizontalList<T>({
  onDragEnd,
  onDragStart,
  snapToInterval,
  style,
  ...props
}: HorizontalListProps<T>) {
  const hold = useRef<Hold | undefined>(undefined);
  const wasDragged = useRef(false);
  const isScrolledOtherwise = useRef(false);

  const press = (event: PointerEvent) => {
    // Two fingers mean something else than to move the list.
    if (!event.isPrimary) return release(event);
    isScrolledOtherwise.current = false;
    wasDragged.current = false;
    const list = event.currentTarget.firstElementChild;
    const isMine = event.pointerType === 'mouse' ? event.button === 0 : Boolean(snapToInterval);
    if (!list || !isMine) return;
    hold.current = { left: list.scrollLeft, way: [getPlace(event)], isDragging: false };
  };

  const move = (event: PointerEvent) => {
    // The button may have been let go outside.
    if (!event.buttons) hold.current = undefined;
    const held = hold.current;
    const list = event.currentTarget.firstElementChild;
    if (!held || !list) return;
    const [start] = held.way;
    const place = getPlace(event);
    held.way.push(place);
    const across = place.x - start.x;
    if (!held.isDragging) {
      if (Math.abs(across) < Math.max(SLOP, Math.abs(place.y - start.y))) return;
      held.isDragging = true;
      list.setPointerCapture(event.pointerId);
      onDragStart?.(held.left);
    }
    list.scrollLeft = held.left - across;
  };

  const release = (event: PointerEvent) => {
    const held = hold.current;
    hold.current = undefined;
    const list = event.currentTarget.firstElementChild;
    if (!held?.isDragging || !list) return;
    wasDragged.current = true;
    const velocity = event.isPrimary ? getVelocity(held.way, event.timeStamp) : 0;
    if (!snapToInterval) glideTo(list, list.scrollLeft - velocity * GLIDE_MS);
    onDragEnd?.({ x: list.scrollLeft, velocity });
  };

  /** What the finger was on when it began to drag was not meant to be pressed. */
  const refuseClick = (event: MouseEvent) => {
    if (wasDragged.current && event.detail > 0) {
      event.preventDefault();
      event.stopPropagation();
    }
  };

  const noteScrolling = () => {
    isScrolledOtherwise.current = true;
  };
  const settle = ({ currentTarget: { firstElementChild: list } }: { currentTarget: Element }) => {
    if (list && snapToInterval && isScrolledOtherwise.current) glideTo(list, getRest(list, snapToInterval));
    isScrolledOtherwise.current = false;
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only moves what can be read and pressed.
    <div
      onClickCapture={refuseClick}
      onDragStart={(event) => event.preventDefault()}
      onKeyDown={noteScrolling}
      onPointerCancel={release}
      onPointerDown={press}
      onPointerMove={move}
      onPointerUp={release}
      onScrollEndCapture={settle}
      onWheel={noteScrolling}
      style={{ display: 'contents' }}
    >
      <FlatList {...props} horizontal style={[snapToInterval ? MOVED_HERE : MOVED_BY_BROWSER, style]} />
    </div>
  );
}

type PageStyle = ViewStyle & { touchAction: 'auto' | 'pan-y'; userSelect: 'none' };

/** Up and down, a finger scrolls what is around the list. */
const MOVED_HERE: PageStyle = { touchAction: 'pan-y', userSelect: 'none' };
const MOVED_BY_BROWSER: PageStyle = { touchAction: 'auto', userSelect: 'none' };
