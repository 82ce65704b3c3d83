import { rmSync } from 'node:fs';
import { parseArgs } from 'node:util';
import sharp from 'sharp';
import { passGate } from './passGate.mjs';
import { startServices, TRIED_APP } from './setup.mjs';
import { buildApp, buildComponent, launchBrowser, newFolder, PHONE, serve } from './webBuild.mjs';

const HELP = `npm run look -- <what> <picture.png> [options]

<what> is a path of the app ("/shop/PDP/wadden-runner-pine"), drawn with everything around it, or a file whose default
export is a component ("framework/ui-kit/Price/Price.pieces.tsx"), drawn alone.

  --as june          signed in as a customer of the local services; a guest otherwise
  --region JP        US, CA, EU, GB or JP
  --language ja      of the phone
  --width 320        and --height, in points
  --press "Size"     presses what has this text or label before the picture is taken; may be repeated
  --scroll 600       then scrolls down by so many points
  --wait 500         milliseconds for the screen to settle

Each of the first four takes several values ("--region US,JP --width 320,390"): the picture shows them side by side.`;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    as: { type: 'string', default: '' },
    region: { type: 'string', default: '' },
    language: { type: 'string', default: 'en' },
    width: { type: 'string', default: String(PHONE.viewport.width) },
    height: { type: 'string', default: String(PHONE.viewport.height) },
    press: { type: 'string', multiple: true, default: [] },
    scroll: { type: 'string', default: '0' },
    wait: { type: 'string', default: '500' },
  },
});
const [what, picture] = positionals;
if (!what || !picture) {
  console.error(HELP);
  process.exit(1);
}

const isPath = what.startsWith('/');
const PORT = process.env.CORLA_SERVICES_PORT ?? '4310';
const locales = { en: 'en-US', ja: 'ja-JP' };

const list = (text) => text.split(',');
const variants = list(values.as).flatMap((member) =>
  list(values.region).flatMap((region) =>
    list(values.language).flatMap((language) =>
      list(values.width).map((width) => ({ member, region, language, width: Number(width) })),
    ),
  ),
);

/** Prints each error of the page once, without its stack. */
const complaints = new Set();
function complain(text) {
  const [line] = text.split('\n    at ');
  if (!complaints.has(line)) console.error(line);
  complaints.add(line);
}

async function draw(browser, address, { member, region, language, width }) {
  const context = await browser.newContext({
    ...PHONE,
    deviceScaleFactor: variants.length > 2 ? 1 : PHONE.deviceScaleFactor,
    hasTouch: true,
    isMobile: true,
    locale: locales[language] ?? language,
    viewport: { width, height: Number(values.height) },
  });
  const page = await context.newPage();
  page.setDefaultTimeout(15_000);
  page.on('console', (message) => message.type() === 'error' && complain(message.text()));
  page.on('pageerror', (error) => complain(String(error)));
  if (region)
    await page.addInitScript((name) => top === window && localStorage.setItem('corla/region', name), region);
  await page.goto(address + (isPath ? what : ''));
  if (isPath) await passGate(page, member);
  // Playwright reports an idle network only once, so after that the spinners show whether the screen is still loading.
  const spinner = page.locator('[role=progressbar]:not([aria-valuenow])').filter({ visible: true }).first();
  const settle = async () => {
    await page.waitForLoadState('networkidle');
    if (isPath)
      await spinner.waitFor({ state: 'hidden' }).catch(() => complain('The screen is still loading.'));
    await page.waitForTimeout(Number(values.wait));
  };
  await settle();
  for (const name of values.press) {
    const target = page.getByRole('button', { name }).or(page.getByText(name)).or(page.getByLabel(name));
    const shown = target.filter({ visible: true }).first();
    await shown.waitFor().catch(() => {
      throw new Error(`Nothing on the screen has the text or label "${name}" (language ${language}).`);
    });
    await shown.click();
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

async function joinPictures(images) {
  const GAP = 24;
  const sizes = await Promise.all(images.map((image) => sharp(image).metadata()));
  const lefts = sizes.map((_size, index) =>
    sizes.slice(0, index).reduce((left, { width }) => left + width + GAP, 0),
  );
  await sharp({
    create: {
      width: lefts.at(-1) + sizes.at(-1).width,
      height: Math.max(...sizes.map(({ height }) => height)),
      channels: 3,
      background: '#8899aa',
    },
  })
    .composite(images.map((input, index) => ({ input, left: lefts[index], top: 0 })))
    .toFile(picture);
}

const folder = newFolder('look');
const stops = [];

/** Builds the app or the component, and gives the address at which it is served. */
async function build() {
  if (isPath && TRIED_APP) return TRIED_APP;
  console.log(`Building ${isPath ? 'the app' : what} …`);
  if (isPath) {
    const app = await buildApp(`${folder}/web`, { CORLA_SERVICES_PORT: PORT });
    stops.push(await startServices(PORT, { CORLA_APP_FOLDER: app }));
    return `http://localhost:${PORT}`;
  }
  const { address, stop } = await serve(await buildComponent(what, folder));
  stops.push(stop);
  return address;
}

try {
  const address = await build();
  const browser = await launchBrowser();
  stops.push(() => browser.close());
  await joinPictures(await Promise.all(variants.map((variant) => draw(browser, address, variant))));
  console.log(picture);
} catch (error) {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
} finally {
  for (const stop of stops) await stop();
  rmSync(folder, { recursive: true, force: true });
}
