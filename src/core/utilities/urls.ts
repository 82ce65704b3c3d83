const WEB_ADDRESS = /^https?:\/\/[a-z\d]+([-.][a-z\d]+)*\.[a-z]{2,5}(:\d{1,5})?(\/.*)?$/i;

/** Gives the text if it is a well-formed web address. */
export const validateURL = (text: string | null | undefined): string | undefined =>
  text && WEB_ADDRESS.test(text) ? text : undefined;

/** Whether an address is that of a video file; nothing without an address. */
export const isVideo = (address: string | null | undefined): boolean | undefined =>
  address ? /\.(mp4|avi|mov)$/i.test(address) : undefined;

/** Decodes a part of an address; a wrongly encoded one stays as it is. */
export function decodeSegment(segment: string): string {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}

/** The handle of a product or collection, which its address ends in. Nothing for one that ends in "/". */
export function extractHandle(address: string | null | undefined): string | undefined {
  const [path = ''] = address?.split(/[?#]/) ?? [];
  const [, handle] = /\/([^/]+)$/.exec(path) ?? [];
  return handle && decodeSegment(handle);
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

/** Writes parameters as a query without the leading "?"; absent ones are left out, null ones are empty. */
export const serializeQuery = (parameters: Record<string, unknown>): string =>
  Object.entries(parameters)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value ?? ''))}`)
    .join('&');
