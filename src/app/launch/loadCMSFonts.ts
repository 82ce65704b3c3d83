import { env } from '@framework/env/env';
import { readCacheFile, writeCacheFile } from '@platform/cacheFiles';
import { fetchText } from '@platform/fetchText';
import { registerFont } from '@platform/fontRegistry';
import type { FontData } from '@platform/fontRegistry.types';
import { type Guarded, g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { logError } from '@/core/logging/console';

const isFont = g.object({ link: g.string(), name: g.string(), stylesheet: g.string() });
const isKept = g.array(g.object({ data: g.string(), name: g.string() }));

/** The file with the fonts of the last start. */
const KEPT = 'contentFonts.json';

/**
 * Fetches without cookies, since the list of fonts may name any server, and the cookies could identify the customer.
 */
const fetchFile = (address: string): Promise<string> => fetchText(address, { credentials: 'omit' });

const fetchFont = async ({ link, name }: Guarded<typeof isFont>) => ({ name, data: await fetchFile(link) });

async function fetchContentFonts(): Promise<FontData[] | undefined> {
  const { appId, baseURL } = env.engagement;
  const list = await fetchFile(`${baseURL}/properties/${appId}/fonts`);
  const fonts = parseJSON(list, g.array(isFont), { ignoreError: true });
  return fonts && Promise.all(fonts.map(fetchFont));
}

/** Registers fonts, and gives those that are valid. */
async function register(fonts: readonly FontData[]): Promise<FontData[]> {
  const registered = fonts.map(async (font) => {
    try {
      await registerFont(font);
      return [font];
    } catch (error) {
      logError(error);
      return [];
    }
  });
  return (await Promise.all(registered)).flat();
}

/** Registers the stored fonts, so that stories have them before the service has answered. */
async function registerKept(): Promise<FontData[]> {
  const text = await readCacheFile(KEPT);
  return register(parseJSON(text, isKept, { ignoreError: true }) ?? []);
}

const isSame = (one: FontData) => (other: FontData) => one.name === other.name && one.data === other.data;

async function registerFonts(): Promise<void> {
  const kept = await registerKept().catch(() => []);
  const fonts = await fetchContentFonts();
  if (!fonts) return;
  const added = await register(fonts.filter((font) => !kept.some(isSame(font))));
  const left = kept.filter((font) => fonts.some(isSame(font)));
  if (added.length || left.length < kept.length) {
    await writeCacheFile(KEPT, JSON.stringify([...left, ...added]));
  }
}

/** Registers the fonts of the feed's stories, in the background. Never fails. */
export const loadCMSFonts = (): Promise<void> => registerFonts().catch(logError);
