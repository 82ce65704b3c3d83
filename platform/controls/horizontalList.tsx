import type { PointerEvent } from 'react';
import { StyleSheet } from 'react-native';
import type { HorizontalListProps } from './horizontalList.types';
import { ListInList } from './listInList';

/** How far the mouse moves before the list follows. Until then it may be a press. */
const SLOP = 8;

/** A browser moves the list by itself for a finger, and snaps it. Only a mouse without a second wheel needs this code. */
export function HorizontalList<T>({
  contentContainerStyle,
  onDragEnd,
  onDragStart,
  snapToInterval,
  style,
  ...props
}: HorizontalListProps<T>) {
  const press = ({ button, clientX: start, currentTarget, pointerType }: PointerEvent) => {
    const list = currentTarget.firstElementChild;
    if (pointerType !== 'mouse' || button > 0 || props.scrollEnabled === false) return;
    if (!(list instanceof HTMLElement)) return;
    const left = list.scrollLeft;
    const move = ({ clientX, pointerId }: globalThis.PointerEvent) => {
      if (!list.hasPointerCapture(pointerId)) {
        if (Math.abs(clientX - start) < SLOP) return;
        // The card under the mouse is not pressed then.
        list.setPointerCapture(pointerId);
        list.style.scrollSnapType = 'none';
        onDragStart?.(left);
      }
      list.scrollLeft = left + start - clientX;
    };
    const release = () => {
      removeEventListener('pointermove', move);
      if (list.style.scrollSnapType !== 'none') return;
      list.addEventListener('scrollend', () => list.style.removeProperty('scroll-snap-type'), { once: true });
      onDragEnd?.({ velocity: 0, x: list.scrollLeft });
    };
    addEventListener('pointermove', move);
    addEventListener('pointerup', release, { once: true });
  };
  const { paddingHorizontal, paddingLeft = paddingHorizontal } =
    StyleSheet.flatten(contentContainerStyle) ?? {};
  // The first item keeps its distance from the edge, and two fingers enlarge what is in the list.
  const moving: object = { scrollPaddingLeft: paddingLeft, touchAction: 'pan-x pan-y' };
  return (
    <div onPointerDown={press} style={{ display: 'contents' }}>
      <ListInList
        {...props}
        contentContainerStyle={contentContainerStyle}
        horizontal
        pagingEnabled={Boolean(snapToInterval)}
        style={[style, moving]}
      />
    </div>
  );
}
