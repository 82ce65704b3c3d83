import type { ScreenRect } from '@platform/layout/measureOnScreen.types';
import { Animated, Easing } from 'react-native';
import { getScreenHeight, WINDOW } from './layout';

export type ZoomMotion = ReturnType<typeof createZoomMotion>;

const easeOut = Easing.bezier(0.2833, 0.99, 0.31833, 0.99);
const CLOSING_MS = 250;
/** Beyond its ends, the strip moves this many times slower than the finger. */
const EDGE_RESISTANCE = 3;
/** Ends an animation as soon as no movement is visible. */
const SPRING = { restDisplacementThreshold: 0.005, restSpeedThreshold: 0.05, useNativeDriver: false };
const STRIP_SPRING = { restDisplacementThreshold: 0.5, restSpeedThreshold: 5, useNativeDriver: false };

/**
 * Animates the strip of images in the zoom. The strip grows out of an image's position on the screen, follows the
 * finger, and shrinks back. `stride` is the distance from one image to the next.
 */
export function createZoomMotion(stride: number) {
  /** The opacity of everything around the images. */
  const opacity = new Animated.Value(0);
  const scale = new Animated.Value(1);
  const position = new Animated.ValueXY();

  const getPosition = (index: number) => ({ x: -index * stride, y: 0 });
  /**
   * Returns the scale and position at which the strip shows the image with this index in the given rectangle of the
   * screen.
   */
  const getStartTransform = ({ height, width, x, y }: ScreenRect, index: number) => {
    const side = Math.min(height, width);
    const scale = side / WINDOW.width;
    const left = x + (width - side) / 2;
    const position = { x: left - index * stride * scale, y: y + (height - getScreenHeight()) / 2 };
    return { scale, position };
  };

  return {
    backdrop: { opacity },
    strip: { transform: [...position.getTranslateTransform(), { scale }] },

    startFrom: (rect: ScreenRect, index: number): void => {
      const start = getStartTransform(rect, index);
      opacity.setValue(0);
      scale.setValue(start.scale);
      position.setValue(start.position);
    },
    grow: (index: number, onEnd: () => void): void =>
      Animated.parallel([
        Animated.spring(opacity, { ...SPRING, toValue: 1 }),
        Animated.spring(scale, { ...SPRING, toValue: 1 }),
        Animated.spring(position, { ...STRIP_SPRING, toValue: getPosition(index) }),
      ]).start(({ finished }) => finished && onEnd()),
    shrink: (rect: ScreenRect, index: number, onEnd: () => void): void => {
      const start = getStartTransform(rect, index);
      const timing = { duration: CLOSING_MS, useNativeDriver: false };
      Animated.parallel([
        Animated.timing(opacity, { ...timing, easing: easeOut, toValue: 0 }),
        Animated.timing(scale, { ...timing, toValue: start.scale }),
        Animated.timing(position, { ...timing, toValue: start.position }),
      ]).start(onEnd);
    },

    animateToImage: (index: number): void => {
      const timing = { easing: easeOut, useNativeDriver: false };
      Animated.parallel([
        Animated.timing(opacity, { ...timing, toValue: 1 }),
        Animated.timing(position, { ...timing, toValue: getPosition(index) }),
      ]).start();
    },
    dragHorizontally: (distance: number, index: number, last: number): void => {
      const x = getPosition(index).x + distance;
      const end = getPosition(last).x;
      const overshoot = x > 0 ? x : Math.min(0, x - end);
      position.setValue({ x: x - overshoot + overshoot / EDGE_RESISTANCE, y: 0 });
    },
    /** Moves the images vertically, and fades everything around them accordingly. */
    dragVertically: (distance: number, index: number): void => {
      position.setValue({ ...getPosition(index), y: distance });
      opacity.setValue(Math.max(0, 1 - Math.abs(distance) / (getScreenHeight() / 2)));
    },
  };
}
