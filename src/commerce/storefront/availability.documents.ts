import type { Documents } from './availability.generated';
import type { NumberedDocument } from './numberedDocuments';

/**
 * Builds a query for the availability of several products. They are numbered: "p0" has the id "id0" or the handle
 * "handle0".
 */
export function buildAvailabilityQuery(count: number): NumberedDocument<Documents['availabilityQuery']> {
  const numbers = Array.from({ length: count }, (_, index) => index);
  return `query availability(
  ${numbers.map((number) => `$id${number}: ID $handle${number}: String`).join(' ')}
  $country: CountryCode
) @inContext(country: $country) {
  ${numbers.map((number) => `p${number}: product(id: $id${number}, handle: $handle${number}) { availableForSale }`).join('\n  ')}
}`;
}

/** The query for one product. The response's type is generated from it. */
export const availabilityQuery = buildAvailabilityQuery(1);
