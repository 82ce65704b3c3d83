import sharp from 'sharp';
import type { DrawnImage } from './findGeneratedImage';

export type Format = 'jpg' | 'png' | 'webp';

/** Returns the image as an SVG drawing in the given size. If the aspect ratios differ, it is cropped. */
export async function toSvg(
  { draw, ratio }: Pick<DrawnImage, 'draw' | 'ratio'>,
  width: number,
  height = Math.round(width * ratio),
): Promise<string> {
  const size = `width="${width}" height="${height}"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1000 ${1000 * ratio}" ${size} preserveAspectRatio="xMidYMid slice">${await draw()}</svg>`;
}

export function rasterize(svg: string, format: Format): Promise<Buffer> {
  const picture = sharp(Buffer.from(svg));
  if (format === 'png') return picture.png({ compressionLevel: 4 }).toBuffer();
  const opaque = picture.flatten({ background: '#efede8' });
  return format === 'webp'
    ? opaque.webp({ quality: 84, effort: 0 }).toBuffer()
    : opaque.jpeg({ quality: 88 }).toBuffer();
}
