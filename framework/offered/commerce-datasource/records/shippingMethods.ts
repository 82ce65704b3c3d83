import type { LegacyShippingMethod } from '@framework/commerce-datasource/records/LegacyCart';
import type { ShippingRateFragment } from '@framework/storefront-api/fragments.generated';
import { normalizePrice } from '@framework/storefront-api/prices';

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
