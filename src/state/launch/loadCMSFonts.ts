import { env } from '@framework/env/env';
import { registerFont } from '@platform/fontRegistry';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { logError } from '@/core/logging/console';
import { createNetworkClient } from '@/core/network/createNetworkClient';

/** The app opens without the content's fonts rather than later. */
const FONT_TIMEOUT_MS = 5 * ONE_SECOND_IN_MS;

const isFontList = g.array(g.object({ link: g.string(), name: g.string(), stylesheet: g.string() }));

async function fetchFonts(): Promise<void> {
  const { appId, baseURL } = env.engagement;
  const client = createNetworkClient();
  const { data: fonts } = await client.get<unknown>(`${baseURL}/properties/${appId}/fonts`);
  const loadFont = async ({ link, name }: { link: string; name: string }) => {
    const { data } = await client.get<unknown>(link, { responseType: 'text' });
    return { name, data: validate(data, g.string()) ?? '' };
  };
  const loaded = await Promise.all((validate(fonts, isFontList) ?? []).map(loadFont));
  await Promise.all(loaded.map(registerFont));
}

/** Registers the fonts that the content service's stories are set in. Never fails; late fonts still come in. */
export async function loadCMSFonts(): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('The fonts take too long.')), FONT_TIMEOUT_MS);
  });
  await Promise.race([fetchFonts(), timeout]).catch(logError);
  clearTimeout(timer);
}
