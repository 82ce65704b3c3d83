import { type Service, sendNothing } from '@services/core/service';
import { cached } from './pictureCache';
import { type Format, rasterize, toVector } from './render';
import { findSubject } from './subjects';

const types: Readonly<Record<Format, string>> = { jpg: 'image/jpeg', png: 'image/png', webp: 'image/webp' };

/** "<path>_<width>x<height>.<format>". The picture is fitted into this size. Either side can be missing. */
const ADDRESS = /^(\/[\w/-]+?)(?:_(\d*)x(\d*))?\.(jpg|png|webp)$/;

const isFormat = (text: string | undefined): text is Format =>
  text !== undefined && Object.hasOwn(types, text);

/** Stands in for the shop's image host. The pictures are not stored, but drawn when they are requested. */
export const pictures: Service = {
  name: 'pictures',
  hosts: ['cdn'],
  async handle({ url }, response) {
    const [, path, frameWidth, frameHeight, format] = ADDRESS.exec(url.pathname) ?? [];
    const subject = path && findSubject(path);
    if (!subject || !isFormat(format)) return sendNothing(response, 404);
    const width = Math.max(
      1,
      Math.min(
        subject.width,
        Number(frameWidth) || Number.POSITIVE_INFINITY,
        Math.round((Number(frameHeight) || Number.POSITIVE_INFINITY) / subject.ratio),
      ),
    );
    const vector = await toVector(subject, width);
    const picture = await cached(vector, format, () => rasterize(vector, format));
    response.writeHead(200, { 'content-type': types[format], 'cache-control': 'public, max-age=3600' });
    response.end(picture);
  },
};
