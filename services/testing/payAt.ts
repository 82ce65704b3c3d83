import type { Running } from './startServices';

/** Pays for the cart behind a checkout's address, as its page does. */
export async function payAt(running: Pick<Running, 'ask'>, checkoutUrl: string): Promise<void> {
  const page = await (await running.ask(checkoutUrl)).text();
  const [, next = ''] = /action="([^"]+)"/.exec(page) ?? [];
  await running.ask(new URL(next.replaceAll('&#38;', '&'), checkoutUrl).href, { method: 'POST' });
}
