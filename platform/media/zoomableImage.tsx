import { CachedImage } from '@platform/media/cachedImage';
import { type MouseEvent, type PointerEvent, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { applyGesture, type Gesture, getDoubleTapFactor, type Point, WHOLE } from './zoom';
import type { ZoomableImageProps } from './zoomableImage.types';

const NO_SIZE = { width: 1, height: 1 };
const WHEEL_PER_FOLD = 300;

/** The position of a mouse or a finger, measured from the middle of the image's box. */
function getPoint({ clientX, clientY, currentTarget }: MouseEvent): Point {
  const { left, top, width, height } = currentTarget.getBoundingClientRect();
  return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
}

/** The middle between two fingers, and the distance between them. */
function measure([first = { x: 0, y: 0 }, second = first]: Point[]) {
  return {
    middle: { x: (first.x + second.x) / 2, y: (first.y + second.y) / 2 },
    distance: Math.hypot(first.x - second.x, first.y - second.y),
  };
}

function getGesture(before: Point[], after: Point[]): Gesture {
  const { middle: from, distance } = measure(before);
  const { middle: focus, distance: nextDistance } = measure(after);
  const moved = { x: focus.x - from.x, y: focus.y - from.y };
  return distance > 0 ? { factor: nextDistance / distance, focus, moved } : { moved };
}

export function ZoomableImage(props: ZoomableImageProps) {
  const { onEnlarged, onError, onLoad, placeholder, source, style } = props;
  const fingers = useRef(new Map<number, Point>());
  const [isHeld, setHeld] = useState(false);
  const [picture, setPicture] = useState(NO_SIZE);
  const [zoom, setZoom] = useState(WHOLE);

  const isEnlarged = zoom.scale > 1;
  const report = useEffectEvent(() => onEnlarged?.(isEnlarged));
  // biome-ignore lint/correctness/useExhaustiveDependencies: told when it changes, and at no other time.
  useEffect(() => report(), [isEnlarged]);

  const zoomBy = (gesture: Gesture, { offsetWidth: width, offsetHeight: height }: HTMLElement) =>
    setZoom((current) => applyGesture(current, gesture, picture, { width, height }));

  const press = (event: PointerEvent<HTMLElement>) => {
    event.currentTarget.setPointerCapture(event.pointerId);
    fingers.current.set(event.pointerId, getPoint(event));
    setHeld(true);
  };
  const move = (event: PointerEvent<HTMLElement>) => {
    if (!fingers.current.has(event.pointerId)) return;
    const before = [...fingers.current.values()];
    fingers.current.set(event.pointerId, getPoint(event));
    zoomBy(getGesture(before, [...fingers.current.values()]), event.currentTarget);
  };
  const release = ({ pointerId }: PointerEvent) => {
    fingers.current.delete(pointerId);
    setHeld(fingers.current.size > 0);
  };

  return (
    <View style={[styles.box, style]}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: enlarging is for the eye; nothing is to be pressed. */}
      <div
        onDoubleClick={(event) =>
          zoomBy({ factor: getDoubleTapFactor(zoom), focus: getPoint(event) }, event.currentTarget)
        }
        onPointerCancel={release}
        onPointerDown={press}
        onPointerMove={move}
        onPointerUp={release}
        onWheel={(event) =>
          zoomBy(
            { factor: 2 ** (-event.deltaY / WHEEL_PER_FOLD), focus: getPoint(event) },
            event.currentTarget,
          )
        }
        style={{ inset: 0, position: 'absolute', touchAction: 'none' }}
      >
        <div
          style={{
            inset: 0,
            position: 'absolute',
            transform: `translate(${zoom.x}px, ${zoom.y}px) scale(${zoom.scale})`,
            transition: isHeld ? 'none' : 'transform 0.2s',
          }}
        >
          <CachedImage
            onError={onError}
            onLoad={(size) => {
              setPicture(size);
              onLoad?.();
            }}
            placeholder={placeholder}
            resizeMode="contain"
            source={source}
            style={StyleSheet.absoluteFill}
          />
        </div>
      </div>
    </View>
  );
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
