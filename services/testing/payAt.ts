import type { TestServices } from './connectServices';

/** Pays for a cart, like the button on its checkout page. Returns that page, which lists the paid products. */
export async function payAt(services: Pick<TestServices, 'ask'>, checkoutUrl: string): Promise<string> {
  const page = await (await services.ask(checkoutUrl)).text();
  const [, next = ''] = /action="([^"]+)"/.exec(page) ?? [];
  await services.ask(new URL(next.replaceAll('&#38;', '&'), checkoutUrl).href, { method: 'POST' });
  return page;
}
