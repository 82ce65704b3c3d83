import { env } from '@framework/env/env';
import { registerFont } from '@platform/fontRegistry';
import { type Guarded, g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { logError } from '@/core/logging/console';

const isFont = g.object({ link: g.string(), name: g.string(), stylesheet: g.string() });

/** The platform's own fetch: the HTTP client weighs too much for what the first screen waits for. */
async function fetchText(address: string): Promise<string> {
  const response = await fetch(address);
  if (!response.ok) throw new Error(`${address} answered ${response.status}`);
  return response.text();
}

const fetchFont = async ({ link, name }: Guarded<typeof isFont>) => ({ name, data: await fetchText(link) });

async function registerFonts(): Promise<void> {
  const { appId, baseURL } = env.engagement;
  const list = await fetchText(`${baseURL}/properties/${appId}/fonts`);
  const fonts = parseJSON(list, g.array(isFont), { ignoreError: true }) ?? [];
  await Promise.all((await Promise.all(fonts.map(fetchFont))).map(registerFont));
}

/** Registers the fonts that the content service's stories are set in. Never fails; nobody waits for it. */
export const loadCMSFonts = (): Promise<void> => registerFonts().catch(logError);
