import { mkdirSync } from 'node:fs';
import path from 'node:path';
import sharp, { type Sharp } from 'sharp';

/** The densities that pictures are drawn for, in pixels for each layout point. */
const DENSITIES = [1, 2, 3];

/** A drawing: its content, in a field of the given size. Unless told otherwise, a unit is a layout point. */
export type Drawing = { content: string; width: number; height: number };

const toSvg = ({ content, width, height }: Drawing, scale = 1) =>
  Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${Math.round(width * scale)}" height="${Math.round(height * scale)}">${content}</svg>`,
  );

/** Writes a picture in the format that its name asks for, as small as it can be without a visible loss. */
export async function save(file: string, picture: Sharp | Drawing, quality = 80): Promise<void> {
  const image = 'content' in picture ? sharp(toSvg(picture)) : picture;
  mkdirSync(path.dirname(file), { recursive: true });
  const formats: Record<string, () => Sharp> = {
    '.png': () => image.png({ palette: true, quality, effort: 10, compressionLevel: 9 }),
    '.jpg': () => image.flatten({ background: '#fff' }).jpeg({ quality, mozjpeg: true }),
    '.webp': () => image.webp({ quality, alphaQuality: 90, effort: 6, smartSubsample: true }),
  };
  await formats[path.extname(file)]?.().toFile(file);
}

/** Writes a picture once for each pixel density, under the names by which a bundler finds them. */
export async function saveForScreens(file: string, drawing: Drawing, quality?: number): Promise<void> {
  const { dir, name, ext } = path.parse(file);
  for (const scale of DENSITIES) {
    const suffix = scale === 1 ? '' : `@${scale}x`;
    await save(path.join(dir, `${name}${suffix}${ext}`), sharp(toSvg(drawing, scale)), quality);
  }
}
