import { content } from '@framework/env/env';
import type { RegionAndStore } from './regionAndStore';

/** The URL parameter for the order number, by region. */
const NUMBER_PARAMETERS = { US: 'order', CA: 'order', EU: 'orderId', GB: 'orderId', JP: 'orderId' } as const;

type Order = Partial<RegionAndStore> & { orderNumber: string; email?: string | null };

/** Returns the URL of the web page for returning an order's products. Products won in a drawing can't be returned. */
export function getReturnsUrl({ email, orderNumber, region, store }: Order): string | undefined {
  if (!region || !store || store === 'drawing') return undefined;
  const digits = orderNumber.replace(/\D/g, '');
  const emailParameter = email ? `&email=${encodeURIComponent(email)}` : '';
  return `${content.returnsPages[region]}?${NUMBER_PARAMETERS[region]}=${digits}${emailParameter}`;
}
