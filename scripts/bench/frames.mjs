import { SMOKE_TEST_URL } from '../setup.mjs';

/* Measures how smoothly a page moves, and how much memory it takes. */

const FRAME_MS = 1000 / 60;

// These functions run in the page.
const startRecording = () => {
  const frames = [];
  let last = performance.now();
  const recordFrame = (now) => {
    frames.push(now - last);
    last = now;
    if (window.bench.frames === frames) requestAnimationFrame(recordFrame);
  };
  window.bench.frames = frames;
  requestAnimationFrame(recordFrame);
};
const stopRecording = () => {
  const { frames } = window.bench;
  window.bench.frames = undefined;
  return frames;
};

/** Counts the dropped frames while `move` runs, for movements by JavaScript. */
export async function countFrames(page, move) {
  await page.evaluate(startRecording);
  await move();
  const frames = await page.evaluate(stopRecording);
  const dropped = frames.reduce((sum, ms) => sum + Math.max(0, Math.round(ms / FRAME_MS) - 1), 0);
  const worst = Math.max(...frames).toFixed(0);
  return `${dropped} of ${frames.length + dropped} frames dropped, the longest ${worst} ms`;
}

/** Counts the frames in which the lower edge of a list is still empty, because its rows render too late. */
const startEdgeCheck = () => {
  const LIST_HEIGHT = 5000;
  const edge = { frames: 0, empty: 0 };
  const checkEdge = () => {
    let row = document.elementFromPoint(innerWidth / 2, innerHeight - 80);
    while (row.clientHeight < LIST_HEIGHT && row.parentElement?.clientHeight < LIST_HEIGHT)
      row = row.parentElement;
    edge.frames += 1;
    if (
      row.clientHeight >= LIST_HEIGHT ||
      !(row.textContent.trim() || row.querySelector('img, svg, video'))
    ) {
      edge.empty += 1;
    }
    if (window.bench.edge === edge) requestAnimationFrame(checkEdge);
  };
  window.bench.edge = edge;
  checkEdge();
};
const stopEdgeCheck = () => {
  const { edge } = window.bench;
  window.bench.edge = undefined;
  return edge.empty;
};

/**
 * Counts the dropped frames while a list scrolls. The browser scrolls the list off the main thread, so the frames come
 * from the browser's own trace. New rows may still be missing in them.
 */
export async function countFramesWhileScrolling(page, scroll) {
  const browser = page.context().browser();
  await browser.startTracing(page, { categories: ['cc', 'benchmark'] });
  await page.evaluate(startEdgeCheck);
  await scroll();
  const empty = await page.evaluate(stopEdgeCheck);
  const { traceEvents } = JSON.parse(await browser.stopTracing());
  const counts = { STATE_DROPPED: 0, STATE_PRESENTED_ALL: 0, STATE_PRESENTED_PARTIAL: 0 };
  for (const { args, name } of traceEvents) {
    const frame = name === 'PipelineReporter' && (args.chrome_frame_reporter ?? args.frame_reporter);
    if (frame?.state in counts) counts[frame.state] += 1;
  }
  const all = Object.values(counts).reduce((sum, count) => sum + count);
  if (all === 0) throw new Error('The trace of the browser has no frames.');
  return `${counts.STATE_DROPPED} of ${all} frames dropped, ${counts.STATE_PRESENTED_PARTIAL} before the page was done, ${empty} with missing rows`;
}

async function takeHeapSnapshot(session) {
  const chunks = [];
  const addChunk = ({ chunk }) => chunks.push(chunk);
  session.on('HeapProfiler.addHeapSnapshotChunk', addChunk);
  await session.send('HeapProfiler.collectGarbage');
  await session.send('HeapProfiler.takeHeapSnapshot', { reportProgress: false });
  session.off('HeapProfiler.addHeapSnapshotChunk', addChunk);
  return JSON.parse(chunks.join(''));
}

/** Returns functions that read the page's memory, and that scroll and swipe it like a finger. */
export async function controlPage(page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  const readMetric = async (metricName) => {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === metricName).value;
  };
  /** Returns all of the page's memory, also when there is too much of it for `readMemory`. */
  async function readHeap() {
    await session.send('HeapProfiler.collectGarbage');
    const size = await readMetric('JSHeapUsedSize');
    return `${(size / 2 ** 20).toFixed(0)} MB, ${await readMetric('Nodes')} nodes`;
  }
  return {
    readHeap,
    /** Returns the page's memory without compiled code, which grows with use and is dropped by the browser. */
    async readMemory() {
      // A busy browser takes very long for a heap snapshot, and sometimes never finishes.
      if (SMOKE_TEST_URL) return readHeap();
      const { snapshot, nodes } = await takeHeapSnapshot(session);
      const { node_fields: fields, node_types: types } = snapshot.meta;
      const code = types[fields.indexOf('type')].indexOf('code');
      let size = 0;
      for (let node = 0; node < nodes.length; node += fields.length) {
        if (nodes[node + fields.indexOf('type')] !== code) size += nodes[node + fields.indexOf('self_size')];
      }
      return `${(size / 2 ** 20).toFixed(1)} MB, ${await readMetric('Nodes')} nodes`;
    },
    /** Scrolls by a distance in points, with a speed in points per second. */
    scroll: (distance, speed) =>
      session.send('Input.synthesizeScrollGesture', {
        x: 200,
        y: 500,
        yDistance: -distance,
        speed,
        gestureSourceType: 'mouse',
      }),
    /** Throttles the processor by this factor. */
    slowDown: (rate) => session.send('Emulation.setCPUThrottlingRate', { rate }),
    /** Moves a finger across the page. */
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
