import { rmSync } from 'node:fs';
import { parseArgs } from 'node:util';
import sharp from 'sharp';
import { passGate } from './passGate.mjs';
import { SMOKE_TEST_URL, startServices } from './setup.mjs';
import { buildApp, buildComponent, launchBrowser, newFolder, PHONE } from './webBuild.mjs';

const HELP = `npm run look -- <screen> <image.png> [options]

<screen> is a path of the app ("/shop/PDP/wadden-runner-pine"), or a file whose default export is a component
("framework/ui-kit/ToggleButton.preview.tsx"), which is rendered alone. Several paths are rendered side by side.
Presses of a text or label, and other paths, can follow it: "/shop/PDP/umber-mug-ink > Add to Bag > /cart".

  --as june          signed in as a customer of the local services; a guest otherwise
  --region JP        US, CA, EU, GB or JP
  --language ja      of the phone
  --width 320        and --height, in points
  --scroll 600       scrolls down by so many points at the end

Each of the first four takes several values ("--region US,JP --width 320,390"): the image shows them side by side.`;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    as: { type: 'string', default: '' },
    region: { type: 'string', default: '' },
    language: { type: 'string', default: 'en' },
    width: { type: 'string', default: String(PHONE.viewport.width) },
    height: { type: 'string', default: String(PHONE.viewport.height) },
    scroll: { type: 'string', default: '0' },
  },
});
const screens = positionals.slice(0, -1);
const [imageFile] = positionals.slice(-1);
const arePaths = screens.every((screen) => screen.startsWith('/'));
if (screens.length === 0 || (screens.length > 1 && !arePaths)) {
  console.error(HELP);
  process.exit(1);
}

const PORT = process.env.CORLA_SERVICES_PORT ?? '4310';
const locales = { en: 'en-US', ja: 'ja-JP' };

const list = (text) => text.split(',');
const variants = screens.flatMap((screen) =>
  list(values.as).flatMap((member) =>
    list(values.region).flatMap((region) =>
      list(values.language).flatMap((language) =>
        list(values.width).map((width) => ({ screen, member, region, language, width: Number(width) })),
      ),
    ),
  ),
);

/** The errors of the page, each of which is printed once, without its stack. */
const reportedErrors = new Set();
function reportError(text) {
  const [line] = text.split('\n    at ');
  if (!reportedErrors.has(line)) console.error(line);
  reportedErrors.add(line);
}

const TIMEOUT_MS = 15_000;

/** The roles of what can be pressed. */
const CONTROLS = ['button', 'checkbox', 'link', 'menuitem', 'radio', 'switch', 'tab'];

/** Runs in the page. Waits for a moment, and until the page is idle, but no longer than a second. */
const pause = () =>
  new Promise((resolve) => setTimeout(() => requestIdleCallback(resolve, { timeout: 1000 }), 500));

async function render(browser, url, { screen, member, region, language, width }) {
  const [start, ...steps] = screen.split(' > ');
  const context = await browser.newContext({
    ...PHONE,
    deviceScaleFactor: variants.length > 2 ? 1 : PHONE.deviceScaleFactor,
    hasTouch: true,
    isMobile: true,
    locale: locales[language] ?? language,
    viewport: { width, height: Number(values.height) },
  });
  const page = await context.newPage();
  page.setDefaultTimeout(TIMEOUT_MS);
  // Playwright itself reports an idle network only once for each document.
  const pendingRequests = new Set();
  let isIdle = true;
  page.on('request', (request) => {
    pendingRequests.add(request);
    isIdle = false;
  });
  for (const event of ['requestfinished', 'requestfailed'])
    page.on(event, (request) => pendingRequests.delete(request));
  page.on('console', (message) => message.type() === 'error' && reportError(message.text()));
  page.on('pageerror', (error) => reportError(String(error)));
  if (region)
    await page.addInitScript((name) => top === window && localStorage.setItem('corla/region', name), region);
  await page.goto(url + (arePaths ? start : ''));
  if (arePaths) await passGate(page, member);
  /** Waits until all responses have arrived, and no request was sent for a while. */
  const settle = async () => {
    const end = Date.now() + TIMEOUT_MS;
    do {
      isIdle = true;
      await page.evaluate(pause);
      if (Date.now() > end) return reportError('The screen is still loading.');
    } while (!isIdle || pendingRequests.size > 0);
  };
  await settle();
  for (const name of steps) {
    if (name.startsWith('/')) {
      await page.evaluate(
        (detail) => dispatchEvent(new CustomEvent('corla-link', { detail })),
        `corla:/${name}`,
      );
      await settle();
      continue;
    }
    const [controls, texts] = [
      CONTROLS.map((role) => page.getByRole(role, { name })).reduce((a, b) => a.or(b)),
      page.getByText(name).or(page.getByLabel(name)),
    ].map((locator) => locator.filter({ visible: true }));
    await controls
      .or(texts)
      .first()
      .waitFor()
      .catch(() => {
        throw new Error(`Nothing on the screen has the text or label "${name}" (language ${language}).`);
      });
    // A switch has the same name as the title above it, so controls come first.
    const found = [...(await controls.all()), ...(await texts.all())];
    const boxes = await Promise.all(found.map((element) => element.boundingBox()));
    // A product's "Add to Bag" comes after those of the suggestions, which are further down.
    const index = boxes.findIndex((box) => box && box.y >= 0 && box.y < Number(values.height));
    await found[Math.max(index, 0)].click();
    await settle();
  }
  if (Number(values.scroll)) {
    await page.mouse.move(width / 2, Number(values.height) / 2);
    await page.mouse.wheel(0, Number(values.scroll));
    await settle();
  }
  const image = await page.screenshot();
  await context.close();
  return image;
}

/** Puts several images side by side, on a background that suits light and dark pages. */
async function joinImages(browser, images) {
  if (images.length === 1) return images[0];
  const page = await browser.newPage();
  const tags = images.map((image) => `<img src="data:image/png;base64,${image.toString('base64')}">`);
  await page.setContent(`
    <style>
      body { background: #b9b0a4; display: inline-flex; gap: 28px; margin: 0; padding: 28px }
      img { align-self: start; border-radius: 20px }
    </style>${tags.join('')}`);
  return page.locator('body').screenshot();
}

const folder = newFolder('look');
const cleanups = [];

/** Builds the app or the component, and returns the URL at which it is served. */
async function build() {
  if (arePaths && SMOKE_TEST_URL) return SMOKE_TEST_URL;
  const [start] = screens[0].split(' > ');
  console.log(`Building ${arePaths ? 'the app' : start} …`);
  const env = { CORLA_SERVICES_PORT: PORT };
  const app = arePaths ? await buildApp(`${folder}/web`, env) : await buildComponent(start, folder, env);
  cleanups.push(await startServices(PORT, { CORLA_APP_FOLDER: app }));
  return `http://localhost:${PORT}`;
}

try {
  const url = await build();
  const browser = await launchBrowser();
  cleanups.push(() => browser.close());
  const images = await Promise.all(variants.map((variant) => render(browser, url, variant)));
  await sharp(await joinImages(browser, images)).toFile(imageFile);
  console.log(imageFile);
} catch (error) {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
} finally {
  for (const stop of cleanups) await stop();
  rmSync(folder, { recursive: true, force: true });
}
