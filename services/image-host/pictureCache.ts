import { createHash } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import path from 'node:path';

const FOLDER = path.join(__dirname, '..', '..', '.cache', 'pictures');
const MOST_HELD = 600;

const held = new Map<string, Promise<Buffer>>();

async function load(key: string, make: () => Promise<Buffer>): Promise<Buffer> {
  const file = path.join(FOLDER, key);
  try {
    return await readFile(file);
  } catch {
    const picture = await make();
    await mkdir(FOLDER, { recursive: true });
    // The file gets its name only when it is complete, because another process may read it.
    const draft = `${file}.${process.pid}`;
    await writeFile(draft, picture);
    await rename(draft, file);
    return picture;
  }
}

/**
 * Keeps finished images in memory and on disk. The key is the drawing itself, so a changed drawing gets a new entry.
 * Requests for the same image share one result.
 */
export function cached(vector: string, format: string, make: () => Promise<Buffer>): Promise<Buffer> {
  const key = `${createHash('sha1').update(vector).digest('hex')}.${format}`;
  const known = held.get(key);
  if (known) return known;
  const picture = load(key, make);
  held.set(key, picture);
  picture.catch(() => held.delete(key));
  const [oldest] = held.keys();
  if (held.size > MOST_HELD && oldest) held.delete(oldest);
  return picture;
}
