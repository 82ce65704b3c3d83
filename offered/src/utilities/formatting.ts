type Field = string | null;

type CommerceAddress = { address1?: Field; city?: Field; postalCode?: Field; state?: Field };
type Person = { firstName?: Field; lastName?: Field };

/** Formats a customer's address in two lines: name and street, then the city. */
export function addressNormalizer(
  address: CommerceAddress | null | undefined,
  customer: Person | null | undefined,
): string | undefined {
  if (!address || !customer) return undefined;
  const { address1, city, postalCode, state } = address;
  const { firstName, lastName } = customer;
  return [
    `${firstName ?? ''} ${lastName ?? ''}, ${address1 ?? ''}`,
    `${city ?? ''}, ${state ?? ''} ${postalCode ?? ''}`,
  ].join('\n');
}

type VoskMoney = { amount?: string | null };

/** Adds a zero to an amount that has just one fraction digit. Mutates the given record. */
export function formatVoskPrice<T extends VoskMoney | null | undefined>(money: T): T {
  if (money?.amount?.split('.')[1]?.length === 1) money.amount += '0';
  return money;
}

const ROMAN_NUMERALS = [
  [1000, 'M'],
  [900, 'CM'],
  [500, 'D'],
  [400, 'CD'],
  [100, 'C'],
  [90, 'XC'],
  [50, 'L'],
  [40, 'XL'],
  [10, 'X'],
  [9, 'IX'],
  [5, 'V'],
  [4, 'IV'],
  [1, 'I'],
] as const;

export function numToRoman(number: number): string {
  let rest = number;
  let text = '';
  for (const [value, symbol] of ROMAN_NUMERALS) {
    for (; rest >= value; rest -= value) text += symbol;
  }
  return text;
}

/** The public tracking page of each carrier, to which the tracking number is added. */
const TRACKING_PAGES = new Map([
  ['USPS', 'https://tools.usps.com/go/TrackConfirmAction?tLabels='],
  ['UPS', 'https://www.ups.com/WebTracking?loc=en_US&requester=ST&trackNums='],
  ['FedEx', 'https://www.fedex.com/fedextrack/?action=track&trackingnumber='],
  ['LaserShip', 'https://www.lasership.com/track/LS'],
  ['DHL US', 'https://www.dhl.com/en/express/tracking.html?AWB='],
  ['DHL Global', 'https://webtrack.dhlglobalmail.com/?trackingnumber='],
  ['OnTrac', 'https://www.ontrac.com/trackingdetail.asp?tracking='],
  ['Canada Post', 'https://www.canadapost.ca/cpotools/apps/track/personal/findByTrackNumber?trackingNumber='],
]);

export function getTrackingUrl(
  carrier: string | null | undefined,
  trackingNumber: string | null | undefined,
): string | undefined {
  const page = carrier && TRACKING_PAGES.get(carrier);
  return page && trackingNumber ? page + encodeURIComponent(trackingNumber) : undefined;
}

/** Serializes parameters to a query without the leading "?"; omits missing ones, null ones are empty. */
export const serializeQuery = (parameters: Record<string, unknown>): string =>
  Object.entries(parameters)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value ?? ''))}`)
    .join('&');
