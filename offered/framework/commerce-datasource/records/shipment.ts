import { shippingMethod } from '@offered/framework/commerce-datasource/records/shippingMethods';
import type { AddressFragment, ShippingRateFragment } from '../operations/responses.generated';
import { customerAddress } from './customerAddress';
import type { LegacyShipment } from './LegacyOrder';

/** Converts a checkout's shipment. Returns null until it has a complete address and a shipping method. */
export function shipment(
  addressNode: AddressFragment | null,
  rate: ShippingRateFragment | null,
): LegacyShipment | null {
  const address = customerAddress(addressNode);
  return address && rate
    ? { address, id: rate.handle, shippingMethod: shippingMethod(rate), gift: false }
    : null;
}
