import { type Service, type ServiceRequest, sendJson, sendStatus } from '@services/core/service';
import { storeRows } from '@services/vosk/data/stores.data';
import { publish } from './component';
import { screens } from './screens/screens';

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

/** The retailer's small web services that published pages call, by path. */
const endpoints = new Map<string, (request: ServiceRequest) => object>([
  ['/stores', findStores],
  ['/feedback', submitFeedback],
]);

const SCREEN = /\/properties\/[^/]+\/published-screens\/([^/]+)\/components$/;

/**
 * Fakes the app-builder service, which delivers the pages that the retailer's staff publish. Posts in the feed embed
 * these pages.
 */
export const appBuilder: Service = {
  name: 'app-builder',
  hosts: ['app-builder'],
  handle(request, response) {
    const { session, url } = request;
    const endpoint = endpoints.get(url.pathname);
    if (endpoint) return sendJson(response, endpoint(request));
    const [, name = ''] = SCREEN.exec(url.pathname) ?? [];
    const id = decodeURIComponent(name);
    // A test can publish its own page, or replace an existing one: see `publishScreen`.
    const testScreen = session.values[`screen-${id}`];
    const screen = screens.get(id);
    if (testScreen) return sendJson(response, testScreen);
    return screen ? sendJson(response, publish(screen)) : sendStatus(response, 404);
  },
};
