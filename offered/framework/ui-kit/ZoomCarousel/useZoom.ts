import type { CarouselController } from '@framework/ui-kit/MultiCarousel/usePagedList';
import type { ScreenRect } from '@platform/layout/measureOnScreen.types';
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { findPositionOnScreen, type ImageRefs } from './galleryImage';
import type { Release } from './imageGesture';
import type { GalleryLayout } from './layout';
import { createZoomMotion } from './zoomMotion';

export type ZoomState = {
  /** The index of the current image. */
  index: number;
  /** The position on the screen from which the zoom was opened. */
  origin: ScreenRect;
  /** Whether the zoom is opening or closing, which hides the other images. */
  isAnimating: boolean;
};

type Gallery = {
  carousel: RefObject<CarouselController | null>;
  /** The number of images. */
  count: number;
  /** The carousel's current page. */
  page: number;
  references: ImageRefs;
  layout: GalleryLayout;
};

const MIN_DRAG_X = 80;
const MIN_DRAG_Y = 100;
/** In points per millisecond. */
const MIN_VELOCITY = 0.5;
const PINCH_TO_CLOSE = -50;

/** Opens, scrolls, and closes the full-screen images. */
export function useZoom({ carousel, count, layout, page, references }: Gallery) {
  const [motion] = useState(() => createZoomMotion(layout.zoomStride));
  const [zoom, setZoom] = useState<ZoomState>();
  /** Handlers read this ref, because taps can follow one another faster than renders. */
  const phase = useRef<'closed' | 'open' | 'closing'>('closed');

  const openZoom = () =>
    findPositionOnScreen(references, page, (origin) => {
      if (!origin || phase.current !== 'closed') return;
      phase.current = 'open';
      motion.startFrom(origin, page);
      setZoom({ index: page, isAnimating: true, origin });
    });

  const isOpen = zoom !== undefined;
  const grow = useEffectEvent(() => {
    const finishOpening = () => {
      if (phase.current === 'open') setZoom((current) => current && { ...current, isAnimating: false });
    };
    if (zoom) motion.grow(zoom.index, finishOpening);
  });
  useEffect(() => {
    if (isOpen) grow();
  }, [isOpen]);

  const closeZoom = () => {
    if (!zoom || phase.current !== 'open') return;
    phase.current = 'closing';
    setZoom({ ...zoom, isAnimating: true });
    // The current image may have another position in the carousel than the one from which the zoom was opened.
    findPositionOnScreen(references, zoom.index, (currentPosition) =>
      motion.shrink(currentPosition ?? zoom.origin, zoom.index, () => {
        phase.current = 'closed';
        setZoom(undefined);
      }),
    );
  };

  const goTo = (requestedIndex: number) => {
    if (!zoom || zoom.isAnimating) return;
    const index = Math.max(0, Math.min(requestedIndex, count - 1));
    setZoom({ ...zoom, index });
    carousel.current?.goTo(index, { animated: false });
    motion.animateToImage(index);
  };
  const index = zoom?.index ?? page;
  const goToZoomNext = () => goTo(index + 1);
  const goToZoomPrev = () => goTo(index - 1);
  /** Moves the current image back to its place, after a drag that was too short. */
  const goToZoomOrigin = () => motion.animateToImage(index);

  const handleMoveRelease = ({ dx, dy, vx, vy }: Release, isHorizontal: boolean) => {
    if (isHorizontal) {
      if (dx > MIN_DRAG_X || vx > MIN_VELOCITY) goToZoomPrev();
      else if (dx < -MIN_DRAG_X || vx < -MIN_VELOCITY) goToZoomNext();
      else goToZoomOrigin();
    } else if (Math.abs(dy) > MIN_DRAG_Y || vy > MIN_VELOCITY) closeZoom();
    else goToZoomOrigin();
  };

  return {
    zoom,
    motion,
    openZoom,
    closeZoom,
    goToZoomNext,
    goToZoomPrev,
    gestureCallbacks: {
      onItemMoveOutX: (dx: number) => motion.dragHorizontally(dx, index, count - 1),
      onItemMoveOutY: (dy: number) => motion.dragVertically(dy, index),
      onMoveRelease: handleMoveRelease,
      onZoomRelease: (amount: number) => {
        if (amount < PINCH_TO_CLOSE) closeZoom();
      },
    },
  };
}
