import type { CarouselController } from '@framework/ui-kit/MultiCarousel/controller';
import type { Place } from '@platform/layout/placeOnScreen.types';
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { findPlace, type ImageRefs } from './galleryImage';
import type { Release } from './imageGesture';
import type { GalleryLayout } from './layout';
import { createZoomMotion } from './zoomMotion';

export type Zoom = {
  /** The index of the current image. */
  index: number;
  /** The position on the screen from which the zoom was opened. */
  place: Place;
  /** Whether the zoom is opening or closing, which hides the other images. */
  isMoving: boolean;
};

type Gallery = {
  carousel: RefObject<CarouselController | undefined>;
  /** The number of images. */
  count: number;
  /** The carousel's current page. */
  page: number;
  references: ImageRefs;
  layout: GalleryLayout;
};

const FAR = 80;
const FAR_UP_OR_DOWN = 100;
/** In points per millisecond. */
const FAST = 0.5;
const PINCHED = -50;

/** Opens, scrolls, and closes the full-screen images. */
export function useZoom({ carousel, count, layout, page, references }: Gallery) {
  const [motion] = useState(() => createZoomMotion(layout.zoomStride));
  const [zoom, setZoom] = useState<Zoom>();
  /** Handlers read this ref, because taps can follow one another faster than renders. */
  const phase = useRef<'closed' | 'open' | 'closing'>('closed');

  const openZoom = () =>
    findPlace(references, page, (place) => {
      if (!place || phase.current !== 'closed') return;
      phase.current = 'open';
      motion.startFrom(place, page);
      setZoom({ index: page, isMoving: true, place });
    });

  const isOpen = zoom !== undefined;
  const grow = useEffectEvent(() => {
    const settle = () => {
      if (phase.current === 'open') setZoom((current) => current && { ...current, isMoving: false });
    };
    if (zoom) motion.grow(zoom.index, settle);
  });
  useEffect(() => {
    if (isOpen) grow();
  }, [isOpen]);

  const closeZoom = () => {
    if (!zoom || phase.current !== 'open') return;
    phase.current = 'closing';
    setZoom({ ...zoom, isMoving: true });
    // The current image may have another position in the carousel than the one from which the zoom was opened.
    findPlace(references, zoom.index, (found) =>
      motion.shrink(found ?? zoom.place, zoom.index, () => {
        phase.current = 'closed';
        setZoom(undefined);
      }),
    );
  };

  const goTo = (asked: number) => {
    if (!zoom || zoom.isMoving) return;
    const index = Math.max(0, Math.min(asked, count - 1));
    setZoom({ ...zoom, index });
    carousel.current?.goTo(index, { animated: false });
    motion.turnTo(index);
  };
  const index = zoom?.index ?? page;
  const goToZoomNext = () => goTo(index + 1);
  const goToZoomPrev = () => goTo(index - 1);
  const goToZoomOrigin = () => motion.turnTo(index);

  const handleMoveRelease = ({ dx, dy, vx, vy }: Release, isHorizontal: boolean) => {
    if (isHorizontal) {
      if (dx > FAR || vx > FAST) goToZoomPrev();
      else if (dx < -FAR || vx < -FAST) goToZoomNext();
      else goToZoomOrigin();
    } else if (Math.abs(dy) > FAR_UP_OR_DOWN || vy > FAST) closeZoom();
    else goToZoomOrigin();
  };

  return {
    zoom,
    motion,
    openZoom,
    closeZoom,
    goToZoomNext,
    goToZoomPrev,
    reports: {
      onItemMoveOutX: (dx: number) => motion.dragAcross(dx, index, count - 1),
      onItemMoveOutY: (dy: number) => motion.dragUpOrDown(dy, index),
      onMoveRelease: handleMoveRelease,
      onZoomRelease: (amount: number) => {
        if (amount < PINCHED) closeZoom();
      },
    },
  };
}
