/** How smoothly a page moves, and what it takes of the phone's memory. */

const FRAME_MS = 1000 / 60;

// These run in the page.
const watch = () => {
  const frames = [];
  let last = performance.now();
  const note = (now) => {
    frames.push(now - last);
    last = now;
    if (window.bench.frames === frames) requestAnimationFrame(note);
  };
  window.bench.frames = frames;
  requestAnimationFrame(note);
};
const take = () => {
  const { frames } = window.bench;
  window.bench.frames = undefined;
  return frames;
};

/** Tells how many frames were dropped while something moved. */
export async function countFrames(page, move) {
  await page.evaluate(watch);
  await move();
  const frames = await page.evaluate(take);
  const dropped = frames.reduce((sum, ms) => sum + Math.max(0, Math.round(ms / FRAME_MS) - 1), 0);
  const worst = Math.max(...frames).toFixed(0);
  return `${dropped} of ${frames.length + dropped} frames dropped, the longest ${worst} ms`;
}

/** Gives what reads the memory and moves the page as a finger or a wheel would. */
export async function takeInHand(page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  return {
    async readMemory() {
      await session.send('HeapProfiler.collectGarbage');
      const { metrics } = await session.send('Performance.getMetrics');
      const get = (wanted) => metrics.find(({ name }) => name === wanted).value;
      return `${(get('JSHeapUsedSize') / 2 ** 20).toFixed(0)} MB, ${get('Nodes')} nodes`;
    },
    /** In points, and points a second. */
    scroll: (distance, speed) =>
      session.send('Input.synthesizeScrollGesture', {
        x: 200,
        y: 500,
        yDistance: -distance,
        speed,
        gestureSourceType: 'mouse',
      }),
    /** The page as on a phone whose processor is so many times slower. */
    slowDown: (rate) => session.send('Emulation.setCPUThrottlingRate', { rate }),
    /** A finger's way across the page. */
    async swipe(from, to) {
      const STEPS = 12;
      const touch = (type, points) =>
        session.send('Input.dispatchTouchEvent', {
          type,
          touchPoints: points.map((x) => ({ x, y: 400 })),
        });
      await touch('touchStart', [from]);
      for (let step = 1; step <= STEPS; step += 1) {
        await touch('touchMove', [from + ((to - from) * step) / STEPS]);
        await page.waitForTimeout(FRAME_MS);
      }
      await touch('touchEnd', []);
    },
  };
}
