import { env } from '@framework/env/env';
import { readCacheFile, writeCacheFile } from '@platform/cacheFiles';
import { registerFont } from '@platform/fontRegistry';
import { type Guarded, g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { logError } from '@/core/logging/console';

const isFont = g.object({ link: g.string(), name: g.string(), stylesheet: g.string() });
const isKept = g.array(g.object({ data: g.string(), name: g.string() }));

/** The fonts of the last start. */
const KEPT = 'contentFonts.json';

/** The platform's own fetch: the HTTP client weighs too much for what the first screen waits for. */
async function fetchText(address: string): Promise<string> {
  const response = await fetch(address);
  if (!response.ok) throw new Error(`${address} answered ${response.status}`);
  return response.text();
}

const fetchFont = async ({ link, name }: Guarded<typeof isFont>) => ({ name, data: await fetchText(link) });

async function fetchFonts() {
  const { appId, baseURL } = env.engagement;
  const list = await fetchText(`${baseURL}/properties/${appId}/fonts`);
  return Promise.all((parseJSON(list, g.array(isFont), { ignoreError: true }) ?? []).map(fetchFont));
}

/** Stories would otherwise be set in another font until the service has answered. */
async function registerKept() {
  const fonts = parseJSON(await readCacheFile(KEPT), isKept, { ignoreError: true }) ?? [];
  await Promise.all(fonts.map(registerFont));
  return fonts;
}

async function registerFonts(): Promise<void> {
  const kept = await registerKept().catch(() => []);
  const fonts = await fetchFonts();
  const added = fonts.filter(
    ({ data, name }) => !kept.some((font) => font.name === name && font.data === data),
  );
  if (!added.length) return;
  await Promise.all(added.map(registerFont));
  await writeCacheFile(KEPT, JSON.stringify(fonts));
}

/** Registers the fonts that the content service's stories are set in. Never fails; nobody waits for it. */
export const loadCMSFonts = (): Promise<void> => registerFonts().catch(logError);
