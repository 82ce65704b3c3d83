import type { Running } from './connectServices';

/** Pays for a cart, as the button on its checkout page does. Gives that page, which lists what was paid for. */
export async function payAt(running: Pick<Running, 'ask'>, checkoutUrl: string): Promise<string> {
  const page = await (await running.ask(checkoutUrl)).text();
  const [, next = ''] = /action="([^"]+)"/.exec(page) ?? [];
  await running.ask(new URL(next.replaceAll('&#38;', '&'), checkoutUrl).href, { method: 'POST' });
  return page;
}
