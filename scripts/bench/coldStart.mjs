import { spawn } from 'node:child_process';
import { rmSync } from 'node:fs';
import path from 'node:path';
import { environment, root } from '../setup.mjs';
import { buildApp, buildComponent, launchBrowser, newFolder, PHONE, serve } from '../webBuild.mjs';

/** The app's cold start to its first screen, beside that of an empty app on the same toolkit. */

const RUNS = 11;
const SERVICES_PORT = '4210';
const AIM = { ratio: 2, kilobytes: 350 };

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

async function measure(browser, address) {
  const times = [];
  let bytes = 0;
  for (let run = 0; run < RUNS; run += 1) {
    const context = await browser.newContext(PHONE);
    const page = await context.newPage();
    const network = await context.newCDPSession(page);
    await network.send('Network.enable');
    let scripts = 0;
    const requests = new Set();
    network.on(
      'Network.responseReceived',
      ({ requestId, type }) => type === 'Script' && requests.add(requestId),
    );
    network.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
      if (requests.has(requestId)) scripts += encodedDataLength;
    });
    await page.addInitScript(() => {
      const look = () => {
        if (!document.getElementById('root')?.textContent?.trim()) return requestAnimationFrame(look);
        window.firstScreen = performance.now();
      };
      requestAnimationFrame(look);
    });
    await page.goto(address);
    const time = await page.waitForFunction(() => window.firstScreen, undefined, { polling: 20 });
    times.push(await time.jsonValue());
    bytes = scripts;
    await context.close();
  }
  return { ms: Math.round(median(times)), kilobytes: Math.round(bytes / 1024) };
}

export async function benchColdStart() {
  const folder = newFolder('bench');
  const empty = await serve(await buildComponent(path.join(root, 'scripts/bench/EmptyApp.tsx'), folder));
  const app = await serve(await buildApp(path.join(folder, 'app'), { CORLA_SERVICES_PORT: SERVICES_PORT }));
  const services = spawn(process.execPath, ['node_modules/tsx/dist/cli.mjs', 'services/main.ts'], {
    cwd: root,
    env: { ...environment, CORLA_SERVICES_PORT: SERVICES_PORT },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  await new Promise((resolve) => services.stdout.once('data', resolve));
  const browser = await launchBrowser();
  try {
    const base = await measure(browser, empty.address);
    const real = await measure(browser, app.address);
    console.log('Cold start to the first screen (median, scripts compressed)');
    console.log(`  empty app  ${base.ms} ms  ${base.kilobytes} KB`);
    console.log(`  Corla      ${real.ms} ms  ${real.kilobytes} KB`);
    console.log(`  ratio      ${(real.ms / base.ms).toFixed(2)} (aim: ${AIM.ratio}, ${AIM.kilobytes} KB)`);
  } finally {
    await browser.close();
    services.kill();
    empty.stop();
    app.stop();
    rmSync(folder, { recursive: true, force: true });
  }
}
