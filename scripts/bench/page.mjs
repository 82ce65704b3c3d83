/** Runs in a measured page, before anything of its own. */
function install() {
  const PATIENCE_MS = 30_000;
  const nextFrame = () => new Promise(requestAnimationFrame);

  /** Whether a thing is to be seen wholly: not faded, nor a picture that is still to be unpacked. */
  async function isClear(element) {
    if (!element) return false;
    if (element instanceof HTMLImageElement) {
      if (!element.complete || element.naturalWidth === 0) return false;
      await element.decode();
    }
    for (let part = element; part; part = part.parentElement) {
      if (Number(getComputedStyle(part).opacity) < 1) return false;
    }
    return element.checkVisibility({ visibilityProperty: true });
  }

  /** The time at which a frame is on the screen in which the condition held. */
  async function whenPainted(condition) {
    const start = performance.now();
    do {
      await nextFrame();
      if (performance.now() - start > PATIENCE_MS) throw new Error(`Never to be seen: ${condition}`);
    } while (!(await condition()));
    await nextFrame();
    return performance.now();
  }

  /** How long it takes from the end of the next press until the condition is to be seen. */
  async function timePress(condition) {
    const { timeStamp } = await new Promise((resolve) =>
      addEventListener('click', resolve, { capture: true, once: true }),
    );
    return (await whenPainted(condition)) - timeStamp;
  }

  window.bench = { isClear, timePress, whenPainted };
}

/** Gives a page `bench`, for `page.evaluate`. */
export const prepare = (page) => page.addInitScript(install);

/** Opens the page and gives the milliseconds until `condition`, which runs in the page, is to be seen. */
export async function timeStart(page, go, condition) {
  await prepare(page);
  await page.addInitScript(`if (top === window) bench.start = bench.whenPainted(${condition})`);
  await go();
  return page.evaluate(() => window.bench.start);
}

/** Counts what the network brings from now on. */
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

/** A finger stays on things for as long as this, and the app may use the time. */
const TOUCH_MS = 80;

/** Presses something, and gives what it took until `condition`, which runs in the page, is to be seen. */
export async function press(page, target, condition) {
  const traffic = await countTraffic(page);
  const painted = page.evaluate(`bench.timePress(${condition})`);
  await target.click({ delay: TOUCH_MS });
  return { ms: await painted, ...traffic };
}
