import type { ServiceRequest } from '@services/core/service';
import { storeRows } from '@services/vosk/data/stores.data';

/* The retailer's small web services that published pages call, by path. */

function findStores({ url }: ServiceRequest) {
  const requestedCity = url.searchParams.get('city');
  const stores = storeRows.flatMap(({ address, handle: id, hours, name }) =>
    address && (!requestedCity || address.city === requestedCity)
      ? [
          {
            id,
            name,
            street: address.lineOne,
            city: address.city,
            phone: address.phone,
            hours: hours?.join(' – '),
          },
        ]
      : [],
  );
  return { stores };
}

let feedbackCount = 1000;

/** Accepts a message from the feedback form. It is not stored. */
function submitFeedback() {
  feedbackCount += 1;
  return { reference: `F-${feedbackCount}` };
}

export const endpoints = new Map<string, (request: ServiceRequest) => object>([
  ['/stores', findStores],
  ['/feedback', submitFeedback],
]);
