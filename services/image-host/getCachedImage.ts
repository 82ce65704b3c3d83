import { createHash } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import path from 'node:path';

const FOLDER = path.join(__dirname, '..', '..', '.cache', 'pictures');
const MAX_CACHED = 600;

const memory = new Map<string, Promise<Buffer>>();

async function load(key: string, render: () => Promise<Buffer>): Promise<Buffer> {
  const file = path.join(FOLDER, key);
  try {
    return await readFile(file);
  } catch {
    const image = await render();
    await mkdir(FOLDER, { recursive: true });
    // The file gets its name only when it is complete, because another process may read it.
    const temporaryFile = `${file}.${process.pid}`;
    await writeFile(temporaryFile, image);
    await rename(temporaryFile, file);
    return image;
  }
}

/**
 * Caches finished images in memory and on disk. The key is a hash of the SVG drawing, so a changed drawing gets a new
 * entry. Requests for the same image share one result.
 */
export function getCachedImage(svg: string, format: string, render: () => Promise<Buffer>): Promise<Buffer> {
  const key = `${createHash('sha1').update(svg).digest('hex')}.${format}`;
  const cachedImage = memory.get(key);
  if (cachedImage) return cachedImage;
  const image = load(key, render);
  memory.set(key, image);
  image.catch(() => memory.delete(key));
  const [oldest] = memory.keys();
  if (memory.size > MAX_CACHED && oldest) memory.delete(oldest);
  return image;
}
