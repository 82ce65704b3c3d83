import { isObject } from '@framework/guards/isObject';
import { isTransient } from '@framework/http/isTransient';
import { registerFont, restoreFont } from '@platform/media/fontRegistry';
import { fetchText } from '@platform/network/fetchText';
import { readCacheFile, writeCacheFile } from '@platform/storage/cacheFiles';

/* The fonts of the content. They are cached on the device, and only new ones are downloaded. */

type Font = { name: string; link: string; data: string };

const createFontCheck =
  (...fields: readonly (keyof Font | 'stylesheet')[]) =>
  (font: unknown): boolean =>
    isObject(font) && fields.every((field) => typeof font[field] === 'string');

const isListedFont = createFontCheck('link', 'name', 'stylesheet');
const isCachedFont = createFontCheck('data', 'link', 'name');

function readList(text: string | undefined, isExpected: (font: unknown) => boolean): Font[] | undefined {
  try {
    const fonts: unknown = JSON.parse(text ?? '');
    return Array.isArray(fonts) && fonts.every(isExpected) ? fonts : undefined;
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

/** The fonts registered so far, by app id, while others are missing. Only the missing ones are requested again. */
const incompleteFonts = new Map<string, Font[]>();

const readCached = async (file: string): Promise<Font[]> =>
  readList(await readCacheFile(file).catch(() => undefined), isCachedFont) ?? [];

async function load(baseURL: string, property: string): Promise<void> {
  const file = `contentFonts-${encodeURIComponent(property)}.json`;
  // Cached fonts first: stories would otherwise use another font until the service has responded.
  const stored = incompleteFonts.get(property) ?? (await register(await readCached(file), restoreFont));
  incompleteFonts.set(property, stored);
  const url = `${baseURL}/properties/${encodeURIComponent(property)}/fonts`;
  const listed = readList(await fetchText(url), isListedFont);
  if (!listed) throw new Error('The response contains no list of fonts.');
  const missing = listed.filter((font) => !stored.some(isSameFont(font)));
  const fetched = missing.map(async ({ link, name }) => ({ link, name, data: await fetchText(link) }));
  const added = await register(fetched);
  const remaining = stored.filter((font) => listed.some(isSameFont(font)));
  if (added.length || remaining.length < stored.length) {
    incompleteFonts.set(property, [...remaining, ...added]);
    await writeCacheFile(file, JSON.stringify([...remaining, ...added]));
  }
  if (added.length === missing.length) incompleteFonts.delete(property);
  const responses = await Promise.allSettled(fetched);
  const cause = responses
    .flatMap((response) => ('reason' in response ? [response.reason] : []))
    .find(isTransient);
  if (cause) throw new Error('Some fonts are missing.', { cause });
}

const loads = new Map<string, Promise<void>>();

/**
 * Registers the fonts of an app's content, once per start. `property` is the app's id in the app-builder. Rejects if a
 * font is missing that may still become available, but not for one that doesn't exist on its server or is invalid. In
 * either case, the next call tries again.
 */
export function loadContentFonts(baseURL: string, property: string): Promise<void> {
  const key = `${baseURL} ${property}`;
  const allowRetry = () => incompleteFonts.has(property) && loads.delete(key);
  const loading = loads.get(key) ?? load(baseURL, property).finally(allowRetry);
  loads.set(key, loading);
  return loading;
}
