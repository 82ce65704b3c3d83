import type { OrderFragment } from '../operations/responses.generated';
import { customerAddress } from './customerAddress';
import type { LegacyShipment, TrackedShipping } from './LegacyOrder';

/** Creates a shipment for each tracked parcel of an order. Returns an empty list if its address is incomplete. */
export function orderShipments({
  shippingAddress,
  successfulFulfillments,
}: Pick<OrderFragment, 'shippingAddress' | 'successfulFulfillments'>):
  | LegacyShipment<TrackedShipping>[]
  | undefined {
  const address = customerAddress(shippingAddress);
  return successfulFulfillments?.flatMap(({ trackingCompany, trackingInfo }, fulfillmentIndex) =>
    address
      ? trackingInfo.map(({ number, url }, trackingIndex) => ({
          address,
          id: number || url || `${fulfillmentIndex}-${trackingIndex}`,
          shippingMethod: {
            externalShippingMethod: number ?? undefined,
            id: number ?? '',
            name: trackingCompany ?? '',
          },
          gift: false,
        }))
      : [],
  );
}
