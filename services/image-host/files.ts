import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { type Service, sendStatus } from '@services/core/service';

const contentTypes: Readonly<Record<string, string>> = {
  // A camera's image, whose own name ends in a size.
  'DSC_0019_800x800.jpg': 'image/jpeg',
  'Transparent Gradient.png': 'image/png',
  'keeping-a-clog.pdf': 'application/pdf',
  'lantern-lane.mp4': 'video/mp4',
  'lanterns.mp4': 'video/mp4',
  'wadden-runner.mp4': 'video/mp4',
  'wadden-shore.mp4': 'video/mp4',
};

/** The size suffix of a resized copy. */
const SIZE = /_\d*x\d*(?:_crop_center)?(?=\.\w+$)/;

/** The range of bytes that a video player requests. */
const RANGE = /^bytes=(\d+)-(\d*)$/;

/** Serves the image host's stored files: videos, a document and images. They are not resized. */
export const staticFiles: Service = {
  name: 'files',
  hosts: ['cdn'],
  paths: ['/files/'],
  async handle({ headers, url }, response) {
    const fileName = decodeURIComponent(url.pathname.replace('/files/', ''));
    const name = Object.hasOwn(contentTypes, fileName) ? fileName : fileName.replace(SIZE, '');
    const type = Object.hasOwn(contentTypes, name) && contentTypes[name];
    if (!type) return sendStatus(response, 404);
    const file = await readFile(path.join(__dirname, 'files', name));
    response.setHeader('content-type', type);
    response.setHeader('cache-control', 'public, max-age=3600');
    response.setHeader('accept-ranges', 'bytes');
    const range = RANGE.exec(headers.range ?? '');
    if (!range) return void response.writeHead(200, { 'content-length': file.length }).end(file);
    const first = Number(range[1]);
    const last = Math.min(Number(range[2] || file.length), file.length - 1);
    if (first > last) return sendStatus(response, 416);
    const size = {
      'content-length': last + 1 - first,
      'content-range': `bytes ${first}-${last}/${file.length}`,
    };
    response.writeHead(206, size).end(file.subarray(first, last + 1));
  },
};
