import type { ServiceRequest } from '@services/core/service';
import { storeRows } from '@services/vosk/data/stores.data';

/** What the retailer's own little services answer to pages, by the path of each. */

function findStores({ url }: ServiceRequest) {
  const asked = url.searchParams.get('city');
  const stores = storeRows.flatMap(({ address, handle: id, hours, name }) =>
    address && (!asked || address.city === asked)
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

let letters = 1000;

/** A letter is as good as read: nobody keeps it. */
function takeFeedback() {
  letters += 1;
  return { reference: `F-${letters}` };
}

export const endpoints = new Map<string, (request: ServiceRequest) => object>([
  ['/stores', findStores],
  ['/feedback', takeFeedback],
]);
