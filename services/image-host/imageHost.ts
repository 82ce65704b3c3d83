import { createHash, randomUUID } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { type Service, sendStatus } from '@services/core/service';
import sharp, { type Sharp } from 'sharp';
import { type DrawnImage, findGeneratedImage } from './findGeneratedImage';

/**
 * "<path>_<width>x<height>.<format>". The image is fitted into this size, of which either side can be missing. With
 * "_crop_center" after the size, the image fills it and is cropped.
 */
const PATH = /^(\/[\w/-]+?)(?:_(\d*)x(\d*)(_crop_center)?)?\.(jpg|png|webp)$/;

/** Returns the width and the height of a copy for a frame, in pixels. No copy is larger than the image. */
function measureCopy(
  { ratio, width }: DrawnImage,
  frameWidth: number,
  frameHeight: number,
  isCropped: boolean,
) {
  if (isCropped) {
    const scale = Math.min(1, width / frameWidth, (width * ratio) / frameHeight);
    return [Math.round(frameWidth * scale), Math.round(frameHeight * scale)] as const;
  }
  const fittedWidth = Math.min(width, frameWidth || width, Math.round(frameHeight / ratio) || width);
  return [fittedWidth, Math.round(fittedWidth * ratio)] as const;
}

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
async function rasterize(svg: string, format: string): Promise<Buffer> {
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

/** Fakes the shop's image host. Images are drawn when they are first requested, and then cached. */
export const imageHost: Service = {
  name: 'pictures',
  hosts: ['cdn'],
  async handle({ url }, response) {
    const [, imagePath, frameWidth, frameHeight, isCropped, format = ''] = PATH.exec(url.pathname) ?? [];
    const subject = imagePath && findGeneratedImage(imagePath);
    if (!subject) return sendStatus(response, 404);
    const [width, height] = measureCopy(subject, Number(frameWidth), Number(frameHeight), Boolean(isCropped));
    const picture = await rasterize(await toSvg(subject, width, height), format);
    response.writeHead(200, {
      'content-type': `image/${format === 'jpg' ? 'jpeg' : format}`,
      'cache-control': 'public, max-age=3600',
    });
    response.end(picture);
  },
};
