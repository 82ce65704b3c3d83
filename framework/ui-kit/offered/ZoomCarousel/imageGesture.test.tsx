/*
 * Drives the gesture of a zoomed image with made-up touches and checks both its transform and what
 * it reports to the gallery. Each test calls `hold` for a fresh gesture, sends finger positions
 * through `put`, and reads the settled result with `look`. The clock in `hold` runs on across
 * several `put` calls, so the pauses between gestures count too.
 */
import { createImageGesture } from './imageGesture';
import { WINDOW } from './layout';

// Lets `look` finish a glide at once instead of waiting for its animation.
jest.useFakeTimers();

/**
 * Zooming works with distances from the middle of the screen, so the tests give their positions
 * from there.
 */
const middle = { x: WINDOW.width / 2, y: WINDOW.height / 2 };

/** Touches by name, with their horizontal distance from the center. */
type Fingers = Record<string, number>;

function hold() {
  const picture = createImageGesture();
  const reports = {
    onItemMoveOutX: jest.fn(),
    onItemMoveOutY: jest.fn(),
    onMoveRelease: jest.fn(),
    onZoomRelease: jest.fn(),
  };
  let now = 0;
  return {
    picture,
    reports,
    /** Sends the steps of a gesture one after another, with time between them. */
    put: (...steps: Fingers[]) => {
      for (const fingers of steps) {
        // Steps are 50 ms apart, so a tap of two steps ends 100 ms after the one before it, within
        // the 300 ms for a double tap.
        now += 50;
        const touches = Object.entries(fingers).map(([identifier, x]) => ({
          identifier,
          pageX: middle.x + x,
          pageY: middle.y,
        }));
        picture.follow(touches, now, reports);
      }
    },
    look: () => {
      jest.runAllTimers();
      // Turning the transform into JSON replaces the animated values by plain numbers. The skipped
      // second entry is `translateY`.
      const [{ translateX: x }, , { scale }] = JSON.parse(JSON.stringify(picture.style.transform));
      return { scale, x };
    },
  };
}

const still = { dx: 0, dy: 0, vx: 0, vy: 0 };

test('one finger drags the gallery', () => {
  const { put, reports } = hold();
  put({ a: 0 }, { a: 3 }, { a: 20 }, { a: 60 }, {});
  // The move to 3 is within the slop of 5 points and is not reported.
  expect(reports.onItemMoveOutX.mock.calls).toEqual([[20], [60]]);
  // The finger lifts at 250 ms. Only the step at 200 ms is less than 100 ms old, so there is no
  // earlier point to measure from and the velocity is 0.
  expect(reports.onMoveRelease.mock.calls).toEqual([[{ dx: 60, dy: 0, vx: 0, vy: 0 }, true]]);
});

test('a delayed second finger enlarges the image instead of dragging the gallery', () => {
  const { look, put, reports } = hold();
  put({ a: -50 }, { a: -100 }, { a: -100, b: 100 });
  // The second finger ends the drag with a distance of zero, so the gallery returns to its page
  // instead of turning.
  expect(reports.onMoveRelease.mock.calls).toEqual([[still, true]]);
  put({ a: -200, b: 200 });
  expect(look()).toEqual({ scale: 2, x: 0 });
  put({ b: 200 }, { b: 260 });
  // The fingers went from 200 to 400 points apart, which gives 400 - 200 / 1 = 200.
  expect(reports.onZoomRelease.mock.calls).toEqual([[200]]);
  expect(look()).toEqual({ scale: 2, x: 60 });
  put({});
  expect(reports.onItemMoveOutX).toHaveBeenCalledTimes(1);
  expect(reports.onMoveRelease).toHaveBeenCalledTimes(1);
});

test('a pinch shrinks an image below its full size only until the fingers are lifted', () => {
  const { look, put, reports } = hold();
  put({ a: -100, b: 100 }, { a: -70, b: 70 });
  expect(look().scale).toBe(0.7);
  put({ b: 70 }, { b: 200 }, {});
  expect(look()).toEqual({ scale: 1, x: 0 });
  // The distance fell from 200 to 140 points, hence -60. The finger left over then moves 130
  // points, but must not drag the gallery.
  expect(reports.onZoomRelease.mock.calls).toEqual([[-60]]);
  expect(reports.onItemMoveOutX).not.toHaveBeenCalled();
});

test('a pinch that restores an enlarged image does not close the zoom', () => {
  const { look, put, reports } = hold();
  put({ a: -50, b: 50 }, { a: -150, b: 150 }, {});
  put({ a: -150, b: 150 }, { a: -45, b: 45 }, {});
  expect(look().scale).toBe(1);
  // The second pinch starts at scale 3 with 300 points, which is 100 at the original size. It ends
  // at 90, so the amount is -10, not 90 - 300 = -210, which `useZoom` would take as a request to
  // close.
  expect(reports.onZoomRelease.mock.lastCall).toEqual([-10]);
});

test('a double tap enlarges the image, and the next one restores it', () => {
  const { look, put } = hold();
  put({ a: 40 }, {});
  expect(look().scale).toBe(1);
  put({ a: 40 }, {});
  // The tapped point stays under the finger: at scale 2 it lies 80 points from the middle, so the
  // image moves back by 40.
  expect(look()).toEqual({ scale: 2, x: -40 });
  // A double tap clears the time of the last tap. Otherwise the first tap here would already
  // restore the image, and the second would enlarge it again.
  put({ a: 0 }, {}, { a: 0 }, {});
  expect(look()).toEqual({ scale: 1, x: 0 });
});

test('a gesture that the system interrupts has no effect', () => {
  const { look, picture, put, reports } = hold();
  put({ a: 0 }, { a: 200 });
  picture.drop(reports);
  expect(reports.onMoveRelease.mock.calls).toEqual([[still, true]]);
  // The distance shrinks to 0.3 of its start, which is shown as the smallest scale, 0.5, until
  // `drop` lets the image glide back to 1.
  put({ a: -100, b: 100 }, { a: -30, b: 30 });
  picture.drop(reports);
  expect(reports.onZoomRelease).not.toHaveBeenCalled();
  expect(look().scale).toBe(1);
});
