import { mkdirSync } from 'node:fs';
import path from 'node:path';
import sharp, { type Sharp } from 'sharp';

/** The densities for which images are drawn, in pixels per layout point. */
const DENSITIES = [1, 2, 3];

/** An SVG drawing with its size. A unit is a layout point, unless stated otherwise. */
export type SvgImage = { content: string; width: number; height: number };

const toSvg = ({ content, width, height }: SvgImage, scale = 1) =>
  Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${Math.round(width * scale)}" height="${Math.round(height * scale)}">${content}</svg>`,
  );

/** Writes an image in the format of its file name, as small as possible without a visible loss. */
export async function save(file: string, picture: Sharp | SvgImage, quality = 80): Promise<void> {
  const image = 'content' in picture ? sharp(toSvg(picture)) : picture;
  mkdirSync(path.dirname(file), { recursive: true });
  const formats: Record<string, () => Sharp> = {
    '.png': () => image.png({ palette: true, quality, effort: 10, compressionLevel: 9 }),
    '.jpg': () => image.flatten({ background: '#fff' }).jpeg({ quality, mozjpeg: true }),
    '.webp': () => image.webp({ quality, alphaQuality: 90, effort: 6, smartSubsample: true }),
  };
  await formats[path.extname(file)]?.().toFile(file);
}

/** Writes an image for each pixel density, under the names that bundlers expect. */
export async function saveForDensities(file: string, drawing: SvgImage, quality?: number): Promise<void> {
  const { dir, name, ext } = path.parse(file);
  for (const scale of DENSITIES) {
    const suffix = scale === 1 ? '' : `@${scale}x`;
    await save(path.join(dir, `${name}${suffix}${ext}`), sharp(toSvg(drawing, scale)), quality);
  }
}
