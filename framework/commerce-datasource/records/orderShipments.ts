import type { OrderFragment } from '../operations/responses.generated';
import { customerAddress } from './customerAddress';
import type { LegacyShipment } from './LegacyCart';
import type { TrackedShipping } from './LegacyOrder';

/** Creates a shipment for each tracked parcel of an order. There are none if the order's address is incomplete. */
export function orderShipments({
  shippingAddress,
  successfulFulfillments,
}: Pick<OrderFragment, 'shippingAddress' | 'successfulFulfillments'>):
  | LegacyShipment<TrackedShipping>[]
  | undefined {
  const address = customerAddress(shippingAddress);
  return successfulFulfillments?.flatMap(({ trackingCompany, trackingInfo }, fulfillment) =>
    address
      ? trackingInfo.map(({ number, url }, entry) => ({
          address,
          id: number || url || `${fulfillment}-${entry}`,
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
