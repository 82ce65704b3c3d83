import { normalizePrice } from '@framework/storefront-api/prices';
import type { ShippingRateFragment } from '../operations/responses.generated';
import type { LegacyShippingMethod } from './LegacyOrder';

export type ShippingMethods = { defaultMethodId: string; shippingMethods: LegacyShippingMethod[] };

export const shippingMethod = ({ handle, title, priceV2 }: ShippingRateFragment): LegacyShippingMethod => ({
  id: handle,
  name: title,
  price: normalizePrice(priceV2),
});

export const shippingMethods = (
  rates: readonly ShippingRateFragment[] | null | undefined,
): ShippingMethods => ({
  defaultMethodId: rates?.[0]?.handle ?? '',
  shippingMethods: rates?.map(shippingMethod) ?? [],
});
