import { type MouseEvent, type PointerEvent, useRef } from 'react';
import type { ViewStyle } from 'react-native';
import type { HorizontalListProps } from './horizontalList.types';
import { ListInList } from './listInList';

type Place = { x: number; y: number; time: number };
type Hold = {
  /** The list's position when the drag began. */
  left: number;
  /** The finger's positions since the drag began. */
  way: [start: Place, ...Place[]];
  isDragging: boolean;
};

/** The presses that a list has taken. */
const taken = new WeakSet<Event>();

/** How far a finger moves before the list follows. Until then it may be a press. */
const SLOP = 8;
/** The last part of the drag, from which the finger's speed is calculated. */
const MEMORY_MS = 100;
/** How long a list without snapping would glide on at that speed. */
const GLIDE_MS = 300;

const getPlace = ({ clientX: x, clientY: y, timeStamp: time }: MouseEvent): Place => ({ x, y, time });

function getVelocity(way: Hold['way'], now: number): number {
  // From the last position before that part, since a busy page may hear of a single one in it.
  const first = way.findLast(({ time }) => now - time >= MEMORY_MS) ?? way[0];
  const last = way.at(-1) ?? first;
  return last.time > first.time ? (last.x - first.x) / (last.time - first.time) : 0;
}

/** The nearest position to snap to: a multiple of the interval, or the end of the list. */
function getRest({ scrollLeft: left, scrollWidth, clientWidth }: Element, interval: number): number {
  const before = Math.floor(left / interval) * interval;
  const after = Math.min(before + interval, scrollWidth - clientWidth);
  return left - before < after - left ? before : after;
}

// The toolkit has replaced the element's `scrollTo` with its own function.
const glideTo = (list: Element, left: number) => list.scroll({ left, behavior: 'smooth' });

/**
 * A list that can snap and report drags, which browsers can't do by themselves. With snapping, finger and mouse move
 * the list through this code; without it, only the mouse does.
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
    // Two fingers don't move the list.
    if (!event.isPrimary) return release(event);
    isScrolledOtherwise.current = false;
    wasDragged.current = false;
    const list = event.currentTarget.firstElementChild;
    // In a list within a list, the inner one moves.
    if (!list || list.scrollWidth <= list.clientWidth || taken.has(event.nativeEvent)) return;
    taken.add(event.nativeEvent);
    const isMine = event.pointerType === 'mouse' ? event.button === 0 : Boolean(snapToInterval);
    if (!isMine) return;
    hold.current = { left: list.scrollLeft, way: [getPlace(event)], isDragging: false };
  };

  const move = (event: PointerEvent) => {
    // The mouse button may have been released outside of the window.
    if (!event.buttons) hold.current = undefined;
    const held = hold.current;
    const list = event.currentTarget.firstElementChild;
    if (!held || !list) return;
    const [start] = held.way;
    const place = getPlace(event);
    held.way.push(place);
    const across = place.x - start.x;
    if (!held.isDragging) {
      const isAside = Math.abs(across) >= Math.max(SLOP, Math.abs(place.y - start.y));
      if (!isAside || props.scrollEnabled === false) return;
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

  /** The control under the finger at the start of a drag must not be pressed. */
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
      <ListInList {...props} horizontal style={[snapToInterval ? MOVED_HERE : MOVED_BY_BROWSER, style]} />
    </div>
  );
}

type PageStyle = ViewStyle & { touchAction: 'auto' | 'pan-y'; userSelect: 'none' };

/** A vertical swipe scrolls the page around the list. */
const MOVED_HERE: PageStyle = { touchAction: 'pan-y', userSelect: 'none' };
const MOVED_BY_BROWSER: PageStyle = { touchAction: 'auto', userSelect: 'none' };
