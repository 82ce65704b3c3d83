import type { TestServices } from './connectServices';

/** Pays for a cart, like the button on its checkout page. Returns that page, which lists the paid products. */
export async function payForCart(
  services: Pick<TestServices, 'fetch'>,
  checkoutUrl: string,
): Promise<string> {
  const page = await (await services.fetch(checkoutUrl)).text();
  const [, next = ''] = /action="([^"]+)"/.exec(page) ?? [];
  await services.fetch(new URL(next.replaceAll('&#38;', '&'), checkoutUrl).href, { method: 'POST' });
  return page;
}
