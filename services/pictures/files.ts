import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { type Service, sendNothing } from '@services/core/service';

const files: Readonly<Record<string, string>> = {
  'Transparent Gradient.png': 'image/png',
  'keeping-a-clog.pdf': 'application/pdf',
  'lantern-lane.mp4': 'video/mp4',
  'lanterns.mp4': 'video/mp4',
  'wadden-runner.mp4': 'video/mp4',
  'wadden-shore.mp4': 'video/mp4',
};

/** The size of a copy, at the end of its name. */
const SIZE = /_\d*x\d*(?:_crop_center)?(?=\.\w+$)/;

/**
 * Serves the files of the image host that are not drawn: films, a document and a transparent picture. A copy in another
 * size is the file itself.
 */
export const keptFiles: Service = {
  name: 'files',
  hosts: ['cdn'],
  paths: ['/files/'],
  async handle({ url }, response) {
    const name = decodeURIComponent(url.pathname.replace('/files/', '')).replace(SIZE, '');
    if (!Object.hasOwn(files, name)) return sendNothing(response, 404);
    response.writeHead(200, { 'content-type': files[name], 'cache-control': 'public, max-age=3600' });
    response.end(await readFile(path.join(__dirname, 'files', name)));
  },
};
