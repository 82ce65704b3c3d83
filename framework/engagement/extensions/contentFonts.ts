import { isObject } from '@framework/guards/isObject';
import { isTransient } from '@framework/http/isTransient';
import { registerFont, restoreFont } from '@platform/media/fontRegistry';
import { fetchText } from '@platform/network/fetchText';
import { readCacheFile, writeCacheFile } from '@platform/storage/cacheFiles';

/** The fonts that the content's texts are set in. The device keeps them, and asks only for those that are new. */

type Font = { name: string; link: string; data: string };

const isFont =
  (...fields: readonly (keyof Font | 'stylesheet')[]) =>
  (font: unknown): boolean =>
    isObject(font) && fields.every((field) => typeof font[field] === 'string');

const isListed = isFont('link', 'name', 'stylesheet');
const isKept = isFont('data', 'link', 'name');

/** The list of fonts says where each lies. No server that it names is to know the customer by the web views' cookies. */
const fetchFile = (url: string): Promise<string> => fetchText(url, { credentials: 'omit' });

function readList(text: string | undefined, isExpected: (font: unknown) => boolean): Font[] | undefined {
  try {
    const fonts: unknown = JSON.parse(text ?? '');
    return Array.isArray(fonts) && fonts.every(isExpected) ? fonts : undefined;
  } catch {
    return undefined;
  }
}

/** Gives those that have come, and are fonts, with the data that the next start needs. */
async function register(fonts: readonly (Font | Promise<Font>)[], give = registerFont): Promise<Font[]> {
  const registered = fonts.map(async (coming) => {
    try {
      const font = await coming;
      return [{ ...font, data: await give(font) }];
    } catch (error) {
      console.error(error);
      return [];
    }
  });
  return (await Promise.all(registered)).flat();
}

const isSame = (one: Font) => (other: Font) => one.name === other.name && one.link === other.link;

/** The registered fonts of each property that still lacks some. Only those that are missing are asked for again. */
const begun = new Map<string, Font[]>();

const readKept = async (file: string): Promise<Font[]> =>
  readList(await readCacheFile(file).catch(() => undefined), isKept) ?? [];

async function load(baseURL: string, property: string): Promise<void> {
  const file = `contentFonts-${encodeURIComponent(property)}.json`;
  // Stories would otherwise be set in another font until the service has responded.
  const kept = begun.get(property) ?? (await register(await readKept(file), restoreFont));
  begun.set(property, kept);
  const url = `${baseURL}/properties/${encodeURIComponent(property)}/fonts`;
  const listed = readList(await fetchFile(url), isListed);
  if (!listed) throw new Error('The answer has no list of fonts.');
  const missing = listed.filter((font) => !kept.some(isSame(font)));
  const fetched = missing.map(async ({ link, name }) => ({ link, name, data: await fetchFile(link) }));
  const added = await register(fetched);
  const left = kept.filter((font) => listed.some(isSame(font)));
  if (added.length || left.length < kept.length) {
    begun.set(property, [...left, ...added]);
    await writeCacheFile(file, JSON.stringify([...left, ...added]));
  }
  if (added.length === missing.length) begun.delete(property);
  const responses = await Promise.allSettled(fetched);
  const cause = responses
    .flatMap((response) => ('reason' in response ? [response.reason] : []))
    .find(isTransient);
  if (cause) throw new Error('Some fonts are missing.', { cause });
}

const loads = new Map<string, Promise<void>>();

/**
 * Registers a property's fonts once a start. Fails if one is missing that may come later on, and not for one that its server
 * doesn't have, or that is none. In either case, the next call tries again.
 */
export function loadContentFonts(baseURL: string, property: string): Promise<void> {
  const key = `${baseURL} ${property}`;
  const end = () => begun.has(property) && loads.delete(key);
  const loading = loads.get(key) ?? load(baseURL, property).finally(end);
  loads.set(key, loading);
  return loading;
}
