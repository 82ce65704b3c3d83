import { localSettings } from '@config/local';
import { escapeHtml, page } from '@services/core/page';
import { type Service, type ServiceRequest, sendJson, sendPage, sendStatus } from '@services/core/service';
import { knownCustomers } from '@services/seed/customers';
import { getTitle } from '@services/seed/descriptions';
import { getImage } from '@services/seed/images';
import { type Store, stores } from '@services/storefront/store';
import type { BoughtLine } from '@services/vosk/data/members.data';
import { dateFromToday } from '@services/vosk/days';
import { findMember } from '@services/vosk/members';
import { getOrders, type Order } from '@services/vosk/nodes/order';

const SEARCH = '/2022-10/shipments/search/';

// Only the keys are used, so the port doesn't matter.
const settings = localSettings(0);

/** Finds the store of a request by its key. */
const findStore = (key: unknown): Store | undefined =>
  stores.find(({ kind, region }) => {
    const name = kind === 'shop' ? 'SHOP' : 'DRAWING';
    return key === settings[`WONDERMENT_${name}_TOKEN_${region}`];
  });

/** Reads the order's number and the buyer's e-mail address from the search in a request. */
function readSearch(token: string | null): { query?: string; email?: string } {
  try {
    return JSON.parse(Buffer.from(token ?? '', 'base64').toString('utf8'));
  } catch {
    return {};
  }
}

function findOrder({ session, url }: ServiceRequest, shop: Store): Order | undefined {
  const number = decodeURIComponent(url.pathname.slice(SEARCH.length));
  const { email, query } = readSearch(url.searchParams.get('t'));
  const customer = knownCustomers.find((candidate) => candidate.email === email);
  if (!customer || query !== number) return undefined;
  const member = findMember(session, customer);
  const context = { session, shop, drawingStore: shop, language: 'en', member } as const;
  return getOrders(context).find((order) => order.number === number);
}

const toLineItem = ({ product, size, sku }: BoughtLine) => ({
  lineItemId: sku,
  productImage: getImage(product),
  productName: getTitle(product, 'en'),
  variantName: size,
});

type Parcel = { lines: BoughtLine[]; shipping: Order['shipping'] };

/** Returns an order's parcels: the lines in each, and its delivery state. */
function getParcels({ isLastInTransit, isPartlySent, isSplit, lines, shipping }: Order): Parcel[] {
  if (!isSplit) return [{ lines: isPartlySent ? lines.slice(0, 1) : lines, shipping }];
  const isInTransit = (index: number) => isLastInTransit && index === lines.length - 1;
  return lines.map((line, index) => ({
    lines: [line],
    shipping: isInTransit(index) ? 'IN_TRANSIT' : shipping,
  }));
}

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
const getTrackingEvents = ({ ageInDays, shipping = 'CONFIRMED' }: Order) =>
  journeys[shipping]
    .map(([details, locationDisplay, hour], day) => ({
      date: dateFromToday(Math.min(day - ageInDays, -1), hour + 2 * Math.max(0, day - ageInDays)),
      details,
      locationDisplay,
    }))
    .reverse();

/** Fakes the shipment-tracking service. It returns an order's parcels with their events, the latest first. */
export const tracking: Service = {
  name: 'tracking',
  hosts: ['tracking'],
  handle(request, response) {
    const shop = findStore(request.headers['x-wonderment-access-token']);
    if (!shop) return sendStatus(response, 401);
    if (!request.url.pathname.startsWith(SEARCH)) return sendStatus(response, 404);
    const order = findOrder(request, shop);
    const shipments = order
      ? getParcels(order).map(({ lines, shipping }) => ({
          events: getTrackingEvents({ ...order, shipping }),
          lineItems: lines.map(toLineItem),
        }))
      : [];
    sendJson(response, { shipments });
  },
};

/** Fakes the pages on which shoppers return products. */
export const returnsPages: Service = {
  name: 'returns',
  hosts: ['returns-us', 'returns-ca'],
  handle({ url }, response) {
    const [number, email] = ['order', 'email'].map((name) => escapeHtml(url.searchParams.get(name) ?? ''));
    const form = `<h1>Start a return</h1><p>Order ${number}<br>${email}</p><button class="go">Continue</button>`;
    sendPage(response, page('Returns', form));
  },
};
