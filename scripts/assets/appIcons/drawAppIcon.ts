import { drawCity } from './cities';
import { drawMark } from './marks';
import { partners } from './partners';
import { seasons } from './seasons';
import { drawStore } from './stores';
import { sweets } from './sweets';

/** The drawing of an app icon, on a canvas of 100 by 100. */
export const drawAppIcon = (fileKey: string): string | undefined =>
  drawCity(fileKey) ??
  drawMark(fileKey) ??
  drawStore(fileKey) ??
  sweets[fileKey] ??
  seasons[fileKey] ??
  partners[fileKey];
