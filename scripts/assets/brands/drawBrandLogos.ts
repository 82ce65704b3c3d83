import { execFileSync } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import { chromium } from 'playwright-core';
import sharp from 'sharp';
import { type BrandRow, brandRows } from '@/core/enums/brands.data';
import { normalizeBrandName } from '@/core/utilities/text';
import { brandsByLogoStyle } from './brands.data';
import { createFontFaceCss } from './faces';
import { logoStyles } from './logoStyles';

const FOLDER = 'public/pictures/brands';
/** Three times the width of a logo, which is 56 layout points. */
const WIDTH = 168;
const HEIGHT = 112;
/** The area that each logo covers: a long one is less tall, a square one less wide. */
const AREA = 9_200;
const COLOR = { r: 20, g: 20, b: 20 };

const htmlByName = new Map(
  Object.entries(logoStyles).flatMap(([logoStyle, render]) =>
    brandsByLogoStyle[logoStyle as keyof typeof logoStyles]
      .split(', ')
      // A brand and its menswear have the same logo.
      .map((name): [string, string] => [name, render(name.replace(' Mens', ''))]),
  ),
);

function renderMark({ key, name }: BrandRow): string {
  const html = htmlByName.get(name);
  if (!html) throw new Error(`The brand "${name}" has no logo style`);
  return `<div class="mark" id="mark-${key}">${html}</div>`;
}

const css = `
body { margin: 0; font-size: 100px; color: #000; background: #fff; }
.mark { width: max-content; padding: 80px; }
.mark div { text-box: trim-both cap alphabetic; line-height: 1; white-space: nowrap; }
.fit + .fit { margin-top: .24em; }
`;

/** Runs in the page. */
function fitLines(): void {
  for (const element of document.querySelectorAll<HTMLElement>('.fit')) {
    const text = element.firstElementChild;
    if (!text) continue;
    const gap = getComputedStyle(element).marginTop;
    const size = (100 * element.clientWidth) / text.getBoundingClientRect().width;
    element.style.fontSize = `${size}px`;
    element.style.marginTop = gap;
  }
}

/** Makes a logo from a black-and-white drawing: transparent, cropped, and centered on a canvas of the common size. */
async function toLogo(drawn: Buffer): Promise<Buffer> {
  const { data: mark, info } = await sharp(drawn)
    .greyscale()
    .trim({ threshold: 8 })
    .toBuffer({ resolveWithObject: true });
  const ratio = info.width / info.height;
  const width = Math.min(WIDTH, HEIGHT * ratio, Math.sqrt(AREA * ratio));
  const alpha = await sharp(mark)
    .resize(Math.round(width), Math.round(width / ratio), { kernel: 'lanczos3', fit: 'fill' })
    .negate()
    .toColourspace('b-w')
    .toBuffer();
  const canvas = await sharp({ create: { width: WIDTH, height: HEIGHT, channels: 3, background: '#000' } })
    .composite([{ input: alpha }])
    .toColourspace('b-w')
    .raw()
    .toBuffer();
  return sharp({ create: { width: WIDTH, height: HEIGHT, channels: 3, background: COLOR } })
    .joinChannel(canvas, { raw: { width: WIDTH, height: HEIGHT, channels: 1 } })
    .webp({ quality: 50, alphaQuality: 80, effort: 6 })
    .toBuffer();
}

export async function drawBrandLogos(): Promise<void> {
  const executablePath = execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim();
  const browser = await chromium.launch({ executablePath });
  try {
    const page = await browser.newPage({ deviceScaleFactor: 1 });
    await page.setContent(`<style>${createFontFaceCss()}${css}</style>${brandRows.map(renderMark).join('')}`);
    await page.evaluate(() => document.fonts.ready);
    const missingFonts = await page.evaluate(() =>
      [...document.fonts].filter(({ status }) => status !== 'loaded').map(({ family }) => family),
    );
    if (missingFonts.length) throw new Error(`Fonts that did not load: ${missingFonts}`);
    await page.evaluate(fitLines);
    mkdirSync(FOLDER, { recursive: true });
    for (const { key, handle } of brandRows) {
      const drawn = await page.locator(`#mark-${key}`).screenshot();
      writeFileSync(`${FOLDER}/${normalizeBrandName(handle)}.webp`, await toLogo(drawn));
    }
  } finally {
    await browser.close();
  }
}
