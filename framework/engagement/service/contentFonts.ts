import { isObject } from '@framework/guards/isObject';
import { registerFont, restoreFont } from '@platform/media/fontRegistry';
import { fetchText } from '@platform/network/fetchText';
import { readCacheFile, writeCacheFile } from '@platform/storage/cacheFiles';

/* The fonts of the content. They are cached on the device, and only new ones are downloaded. */

type Font = { name: string; link: string; data: string };

/** A font without a stylesheet is incomplete, though the app doesn't use it. */
const isFont = (font: unknown): font is Font =>
  isObject(font) && ['link', 'name', 'stylesheet'].every((field) => typeof font[field] === 'string');

/** Reads a list of fonts. Returns undefined if one is incomplete. Those from the service have no data yet. */
function readList(text = ''): Font[] | undefined {
  try {
    const fonts: unknown = JSON.parse(text);
    return Array.isArray(fonts) && fonts.every(isFont) ? fonts : undefined;
  } catch {
    return undefined;
  }
}

/** Registers fonts as they arrive. Returns the valid ones, with the data that the next start needs. */
async function register(fonts: readonly (Font | Promise<Font>)[], loadFont = registerFont): Promise<Font[]> {
  const registered = fonts.map(async (pendingFont) => {
    try {
      const font = await pendingFont;
      return [{ ...font, data: await loadFont(font) }];
    } catch (error) {
      console.error(error);
      return [];
    }
  });
  return (await Promise.all(registered)).flat();
}

const isSameFont = (one: Font) => (other: Font) => one.name === other.name && one.link === other.link;

async function load(baseURL: string, property: string): Promise<void> {
  const file = `contentFonts-${encodeURIComponent(property)}.json`;
  // Cached fonts first: stories would otherwise use another font until the service has responded.
  const cached = readList(await readCacheFile(file).catch(() => undefined));
  const stored = await register(cached ?? [], restoreFont);
  const url = `${baseURL}/properties/${encodeURIComponent(property)}/fonts`;
  const listed = readList(await fetchText(url));
  if (!listed) throw new Error('The response contains no list of fonts.');
  const missing = listed.filter((font) => !stored.some(isSameFont(font)));
  const added = await register(missing.map(async (font) => ({ ...font, data: await fetchText(font.link) })));
  const remaining = stored.filter((font) => listed.some(isSameFont(font)));
  if (added.length || remaining.length < stored.length) {
    await writeCacheFile(file, JSON.stringify([...remaining, ...added]));
  }
  if (added.length < missing.length) throw new Error('Some fonts are missing.');
}

const loads = new Map<string, Promise<void>>();

/**
 * Registers the fonts of an app's content, once per start. `property` is the app's id in the app-builder. Rejects if a
 * font is missing; the next call tries again.
 */
export function loadContentFonts(baseURL: string, property: string): Promise<void> {
  const key = `${baseURL} ${property}`;
  const loading = loads.get(key) ?? load(baseURL, property);
  loads.set(key, loading);
  loading.catch(() => loads.delete(key));
  return loading;
}
