import type { Running } from './connectServices';

/** Pays for a cart, like the button on its checkout page. Returns that page, which lists the paid products. */
export async function payAt(running: Pick<Running, 'ask'>, checkoutUrl: string): Promise<string> {
  const page = await (await running.ask(checkoutUrl)).text();
  const [, next = ''] = /action="([^"]+)"/.exec(page) ?? [];
  await running.ask(new URL(next.replaceAll('&#38;', '&'), checkoutUrl).href, { method: 'POST' });
  return page;
}
