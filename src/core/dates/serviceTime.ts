import { createObservableValue } from '@framework/state/createExternalState';
import { RESPONSE_TIMEOUT_MS } from '@platform/network/responseTimeout';

/*
 * The current time by the clock of the shop and the loyalty back-end, for comparisons with their dates. The phone's
 * clock may be wrong by days, and is only used until one of these services has responded.
 */

/** The services' time minus the phone's, in milliseconds. */
export const serviceClockOffset = createObservableValue(0);

export const getServiceTime = (): number => Date.now() + serviceClockOffset.getState();

type Response = { headers: { date?: unknown; 'content-type'?: unknown } };

/** Reads the time from a response to a POST request, since any other may come from a cache. Returns the response. */
export function syncServiceTime<A extends Response>(response: A): A {
  const { date, 'content-type': type } = response.headers;
  const offset = Date.parse(String(date)) - Date.now();
  // A gateway that responds with its own page may have any time.
  if (Number.isNaN(offset) || !String(type).includes('json')) return response;
  // The response itself may have taken this long, so a smaller difference is ignored.
  const isClose = (other: number) => Math.abs(offset - other) <= RESPONSE_TIMEOUT_MS;
  serviceClockOffset.setState([serviceClockOffset.getState(), 0].find(isClose) ?? offset);
  return response;
}

/**
 * Sends a request that contains the time. If the response shows that the phone's clock is wrong, sends it again with
 * the right time.
 */
export async function requestWithServiceTime<T>(request: (now: number) => Promise<T>): Promise<T> {
  const previousOffset = serviceClockOffset.getState();
  const response = await request(getServiceTime());
  return serviceClockOffset.getState() === previousOffset ? response : request(getServiceTime());
}
