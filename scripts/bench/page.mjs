/** Adds the measuring functions to a page. It runs there before the page's own scripts. */
function install() {
  const TIMEOUT_MS = 30_000;
  const nextFrame = () => new Promise(requestAnimationFrame);

  /** Returns whether an element is completely visible: not faded, and not an image that is still being decoded. */
  async function isFullyVisible(element) {
    if (!element) return false;
    if (element instanceof HTMLImageElement) {
      if (!element.complete || element.naturalWidth === 0) return false;
      await element.decode();
    }
    for (let ancestor = element; ancestor; ancestor = ancestor.parentElement) {
      if (Number(getComputedStyle(ancestor).opacity) < 1) return false;
    }
    return element.checkVisibility({ visibilityProperty: true });
  }

  /** Waits until the condition is true, and returns the time at which that frame was on the screen. */
  async function whenPainted(condition) {
    const start = performance.now();
    do {
      await nextFrame();
      if (performance.now() - start > TIMEOUT_MS)
        throw new Error(`This condition was never met: ${condition}`);
    } while (!(await condition()));
    await nextFrame();
    return performance.now();
  }

  /** Returns the time from the next press until the condition is true on the screen. */
  async function timePress(condition) {
    const { timeStamp } = await new Promise((resolve) =>
      addEventListener('click', resolve, { capture: true, once: true }),
    );
    return (await whenPainted(condition)) - timeStamp;
  }

  window.bench = { isFullyVisible, timePress, whenPainted };
}

/** Adds `bench` to a page, for use in `page.evaluate`. */
export const installBench = (page) => page.addInitScript(install);

/**
 * Opens the page, and returns the milliseconds until `condition` is true on the screen. The condition runs in the page.
 */
export async function timeStart(page, loadPage, condition) {
  await page.addInitScript(`if (top === window) bench.start = bench.whenPainted(${condition})`);
  await loadPage();
  return page.evaluate(() => window.bench.start);
}

/** Counts the requests and their sizes from now on. */
async function countTraffic(page) {
  const session = await page.context().newCDPSession(page);
  const traffic = { requests: 0, kilobytes: 0 };
  await session.send('Network.enable');
  session.on('Network.loadingFinished', ({ encodedDataLength }) => {
    traffic.requests += 1;
    traffic.kilobytes += encodedDataLength / 1024;
  });
  return traffic;
}

/** The duration of a touch, which the app may use for preloading. */
const TOUCH_MS = 80;

/**
 * Presses an element, and returns the time until `condition` is true on the screen, with the traffic. The condition
 * runs in the page.
 */
export async function press(page, target, condition) {
  const traffic = await countTraffic(page);
  const [ms] = await Promise.all([
    page.evaluate(`bench.timePress(${condition})`),
    target.click({ delay: TOUCH_MS }),
  ]);
  return { ms, ...traffic };
}
