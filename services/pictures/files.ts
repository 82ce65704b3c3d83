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

/** Serves the files of the image host that are not drawn: films, a document and a transparent picture. */
export const keptFiles: Service = {
  name: 'files',
  hosts: ['cdn'],
  paths: ['/files/'],
  async handle({ url }, response) {
    const name = decodeURIComponent(url.pathname.replace('/files/', ''));
    if (!Object.hasOwn(files, name)) return sendNothing(response, 404);
    response.writeHead(200, { 'content-type': files[name], 'cache-control': 'public, max-age=3600' });
    response.end(await readFile(path.join(__dirname, 'files', name)));
  },
};
