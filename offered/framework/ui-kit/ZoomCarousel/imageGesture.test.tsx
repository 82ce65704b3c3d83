import { createImageGesture } from './imageGesture';
import { WINDOW } from './layout';

jest.useFakeTimers();

const middle = { x: WINDOW.width / 2, y: WINDOW.height / 2 };

/** Touches by name, with their horizontal distance from the center. */
type Fingers = Record<string, number>;

function setUp() {
  const gesture = createImageGesture();
  const callbacks = {
    onItemMoveOutX: jest.fn(),
    onItemMoveOutY: jest.fn(),
    onMoveRelease: jest.fn(),
    onZoomRelease: jest.fn(),
  };
  let now = 0;
  return {
    gesture,
    callbacks,
    /** Sends the steps of a gesture one after another, with time between them. */
    touch: (...steps: Fingers[]) => {
      for (const fingers of steps) {
        now += 50;
        const touches = Object.entries(fingers).map(([identifier, x]) => ({
          identifier,
          pageX: middle.x + x,
          pageY: middle.y,
        }));
        gesture.follow(touches, now, callbacks);
      }
    },
    getTransform: () => {
      jest.runAllTimers();
      const [{ translateX: x }, , { scale }] = JSON.parse(JSON.stringify(gesture.style.transform));
      return { scale, x };
    },
  };
}

const noMovement = { dx: 0, dy: 0, vx: 0, vy: 0 };

test('one finger drags the gallery', () => {
  const { touch, callbacks } = setUp();
  touch({ a: 0 }, { a: 3 }, { a: 20 }, { a: 60 }, {});
  expect(callbacks.onItemMoveOutX.mock.calls).toEqual([[20], [60]]);
  expect(callbacks.onMoveRelease.mock.calls).toEqual([[{ dx: 60, dy: 0, vx: 0, vy: 0 }, true]]);
});

test('a delayed second finger enlarges the image instead of dragging the gallery', () => {
  const { getTransform, touch, callbacks } = setUp();
  touch({ a: -50 }, { a: -100 }, { a: -100, b: 100 });
  expect(callbacks.onMoveRelease.mock.calls).toEqual([[noMovement, true]]);
  touch({ a: -200, b: 200 });
  expect(getTransform()).toEqual({ scale: 2, x: 0 });
  touch({ b: 200 }, { b: 260 });
  expect(callbacks.onZoomRelease.mock.calls).toEqual([[200]]);
  expect(getTransform()).toEqual({ scale: 2, x: 60 });
  touch({});
  expect(callbacks.onItemMoveOutX).toHaveBeenCalledTimes(1);
  expect(callbacks.onMoveRelease).toHaveBeenCalledTimes(1);
});

test('a pinch shrinks an image below its full size only until the fingers are lifted', () => {
  const { getTransform, touch, callbacks } = setUp();
  touch({ a: -100, b: 100 }, { a: -70, b: 70 });
  expect(getTransform().scale).toBe(0.7);
  touch({ b: 70 }, { b: 200 }, {});
  expect(getTransform()).toEqual({ scale: 1, x: 0 });
  expect(callbacks.onZoomRelease.mock.calls).toEqual([[-60]]);
  expect(callbacks.onItemMoveOutX).not.toHaveBeenCalled();
});

test('a pinch is measured from the image’s original size, even if it was already enlarged', () => {
  const { getTransform, touch, callbacks } = setUp();
  touch({ a: -50, b: 50 }, { a: -150, b: 150 }, {});
  touch({ a: -150, b: 150 }, { a: -45, b: 45 }, {});
  expect(getTransform().scale).toBe(1);
  expect(callbacks.onZoomRelease.mock.lastCall).toEqual([-10]);
});

test('a double tap enlarges the image, and the next one restores it', () => {
  const { getTransform, touch } = setUp();
  touch({ a: 40 }, {});
  expect(getTransform().scale).toBe(1);
  touch({ a: 40 }, {});
  expect(getTransform()).toEqual({ scale: 2, x: -40 });
  touch({ a: 0 }, {}, { a: 0 }, {});
  expect(getTransform()).toEqual({ scale: 1, x: 0 });
});

test('a gesture that the system interrupts has no effect', () => {
  const { getTransform, gesture, touch, callbacks } = setUp();
  touch({ a: 0 }, { a: 200 });
  gesture.cancel(callbacks);
  expect(callbacks.onMoveRelease.mock.calls).toEqual([[noMovement, true]]);
  touch({ a: -100, b: 100 }, { a: -30, b: 30 });
  gesture.cancel(callbacks);
  expect(callbacks.onZoomRelease).not.toHaveBeenCalled();
  expect(getTransform().scale).toBe(1);
});
