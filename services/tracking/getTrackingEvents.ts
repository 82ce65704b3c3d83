import { dateFromToday } from '@services/vosk/days';
import type { Order } from '@services/vosk/nodes/order';

type TrackingEvent = readonly [details: string, place: string, hour: number];

const CREATED: TrackingEvent = ['Shipping label created', '', 9];
const COLLECTED: TrackingEvent = ['Picked up by the carrier', 'Harbor City, NY', 17];
const SORTED: TrackingEvent = ['Departed the sorting centre\nNext stop: your city&nbsp', 'Newark, NJ', 4];
const OUT_FOR_DELIVERY: TrackingEvent = ['Out for delivery', 'Brookfield, NY', 8];

/** The events of a parcel, by its delivery state. */
const journeys: Readonly<Record<NonNullable<Order['shipping']>, readonly TrackingEvent[]>> = {
  CONFIRMED: [],
  SHIPMENT_CREATED: [CREATED],
  IN_TRANSIT: [CREATED, COLLECTED, SORTED],
  SHIPMENT_STALLED: [CREATED, COLLECTED, ['Delayed by the weather', 'Newark, NJ', 11]],
  OUT_FOR_DELIVERY: [CREATED, COLLECTED, SORTED, OUT_FOR_DELIVERY],
  ATTEMPTED_DELIVERY: [
    CREATED,
    COLLECTED,
    SORTED,
    OUT_FOR_DELIVERY,
    ['Nobody was home. We’ll come again tomorrow.', 'Brookfield, NY', 13],
  ],
  READY_FOR_PICKUP: [CREATED, COLLECTED, SORTED, ['Ready for pick-up', 'Brookfield, NY', 10]],
  DELIVERED: [
    CREATED,
    COLLECTED,
    SORTED,
    OUT_FOR_DELIVERY,
    ['Delivered, left at the front door', 'Brookfield, NY', 15],
  ],
};

/** Returns a parcel's events, the latest first: one a day from the order on, but all before today. */
export const getTrackingEvents = ({ ageInDays, shipping = 'CONFIRMED' }: Order) =>
  journeys[shipping]
    .map(([details, locationDisplay, hour], day) => ({
      date: dateFromToday(Math.min(day - ageInDays, -1), hour + 2 * Math.max(0, day - ageInDays)),
      details,
      locationDisplay,
    }))
    .reverse();
