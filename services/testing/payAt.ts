import type { Running } from './startServices';

/** Pays for a cart, as the button on its checkout page does. */
export async function payAt(running: Pick<Running, 'ask'>, checkoutUrl: string): Promise<void> {
  const page = await (await running.ask(checkoutUrl)).text();
  const [, next = ''] = /action="([^"]+)"/.exec(page) ?? [];
  await running.ask(new URL(next.replaceAll('&#38;', '&'), checkoutUrl).href, { method: 'POST' });
}
