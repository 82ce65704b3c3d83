import { RESPONSE_TIMEOUT_MS } from '@platform/network/responseTimeout';
import { createStateService } from '@/core/externalState/createExternalState';

/*
 * The time of the shop and the loyalty back-end, which their dates are compared with. The phone's own clock may be
 * wrong by days; it is used until one of them has responded.
 */

/** How far the services are ahead of the phone's clock. It changes when the clock turns out to be wrong. */
export const serviceLead = createStateService(0);

export const getServiceTime = (): number => Date.now() + serviceLead.getState();

type Response = { headers: { date?: unknown; 'content-type'?: unknown } };

/** Reads the time from a response to a POST request, since any other may come from a cache. Returns the response. */
export function noteServiceTime<A extends Response>(response: A): A {
  const { date, 'content-type': type } = response.headers;
  const found = Date.parse(String(date)) - Date.now();
  // A gateway that responds with its own page may have any time.
  if (Number.isNaN(found) || !String(type).includes('json')) return response;
  // The response may have taken this long, so a smaller difference proves nothing.
  const isAbout = (known: number) => Math.abs(found - known) <= RESPONSE_TIMEOUT_MS;
  serviceLead.setState([serviceLead.getState(), 0].find(isAbout) ?? found);
  return response;
}

/**
 * Sends a request that contains the time. If the response shows that the phone's clock is wrong, sends it again with
 * the right time.
 */
export async function askAtServiceTime<T>(request: (now: number) => Promise<T>): Promise<T> {
  const assumed = serviceLead.getState();
  const response = await request(getServiceTime());
  return serviceLead.getState() === assumed ? response : request(getServiceTime());
}
