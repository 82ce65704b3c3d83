import { createHash, randomUUID } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import path from 'node:path';
import sharp, { type Sharp } from 'sharp';
import type { DrawnImage } from './findGeneratedImage';

/** Returns the image as an SVG drawing in the given size. If the aspect ratios differ, it is cropped. */
export async function toSvg(
  { draw, ratio }: Pick<DrawnImage, 'draw' | 'ratio'>,
  width: number,
  height = Math.round(width * ratio),
): Promise<string> {
  const size = `width="${width}" height="${height}"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1000 ${1000 * ratio}" ${size} preserveAspectRatio="xMidYMid slice">${await draw()}</svg>`;
}

function convert(svg: string, format: string): Sharp {
  const picture = sharp(Buffer.from(svg));
  if (format === 'png') return picture.png({ compressionLevel: 4 });
  const opaque = picture.flatten({ background: '#efede8' });
  return format === 'webp' ? opaque.webp({ quality: 84, effort: 0 }) : opaque.jpeg({ quality: 88 });
}

const CACHE = path.join(__dirname, '..', '..', '.cache', 'pictures');

/** Converts an SVG drawing to pixels. The result is cached on disk, so that a changed drawing gets a new entry. */
export async function rasterize(svg: string, format: string): Promise<Buffer> {
  const file = path.join(CACHE, `${createHash('sha1').update(svg).digest('hex')}.${format}`);
  const cached = await readFile(file).catch(() => undefined);
  if (cached) return cached;
  const image = await convert(svg, format).toBuffer();
  await mkdir(CACHE, { recursive: true });
  // The file gets its name only when it is complete, because another request may read it.
  const temporaryFile = `${file}.${randomUUID()}`;
  await writeFile(temporaryFile, image);
  await rename(temporaryFile, file);
  return image;
}
