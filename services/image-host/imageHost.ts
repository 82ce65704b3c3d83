import { type Service, sendStatus } from '@services/core/service';
import { type DrawnImage, findGeneratedImage } from './findGeneratedImage';
import { rasterize, toSvg } from './render';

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

/** Fakes the shop's image host. Images are drawn when they are first requested, and then cached. */
export const imageHost: Service = {
  name: 'pictures',
  hosts: ['cdn'],
  async handle({ url }, response) {
    const [, path, frameWidth, frameHeight, isCropped, format = ''] = PATH.exec(url.pathname) ?? [];
    const subject = path && findGeneratedImage(path);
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
