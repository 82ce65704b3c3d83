import { readFileSync } from 'node:fs';
import { REGION_CODES } from '@config/settings';
import { type SvgImage, saveForDensities } from './files';

const SIZE = 20;

/** Draws a round flag, with a thin border that makes a white flag visible on white. */
function roundFlag(country: string): SvgImage {
  const flag = readFileSync(`node_modules/flag-icons/flags/1x1/${country}.svg`, 'utf8');
  const half = SIZE / 2;
  return {
    width: SIZE,
    height: SIZE,
    content: `<clipPath id="round"><circle cx="${half}" cy="${half}" r="${half - 0.25}"/></clipPath><g clip-path="url(#round)">${flag.replace('<svg', `<svg width="${SIZE}" height="${SIZE}"`)}</g><circle cx="${half}" cy="${half}" r="${half - 0.25}" fill="none" stroke="#141414" stroke-opacity=".3" stroke-width="1"/>`,
  };
}

export async function drawFlags(): Promise<void> {
  for (const country of REGION_CODES.map((code) => code.toLowerCase()))
    await saveForDensities(`assets/icons/flags/${country}.png`, roundFlag(country), 90);
}
