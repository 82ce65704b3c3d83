import { ANSWER_TIMEOUT_MS } from '@platform/network/answerTimeout';
import { createStateService } from '@/core/externalState/createExternalState';

/**
 * The time of the shop and the loyalty back-end, by which the dates that they give are judged. The phone's own clock may
 * be wrong by days; it counts until one of them has answered.
 */

/** How far the services are ahead of the phone's clock. It changes when the clock turns out to be wrong. */
export const serviceLead = createStateService(0);

export const getServiceTime = (): number => Date.now() + serviceLead.getState();

type Answer = { headers: { date?: unknown; 'content-type'?: unknown } };

/** Reads the time from an answer to a POST request, since any other may come from a cache. Gives the answer back. */
export function noteServiceTime<A extends Answer>(answer: A): A {
  const { date, 'content-type': type } = answer.headers;
  const found = Date.parse(String(date)) - Date.now();
  // A gateway that answers with a page of its own may have any time.
  if (Number.isNaN(found) || !String(type).includes('json')) return answer;
  // An answer may have been on its way for this long, so a smaller difference says nothing.
  const isAbout = (known: number) => Math.abs(found - known) <= ANSWER_TIMEOUT_MS;
  serviceLead.setState([serviceLead.getState(), 0].find(isAbout) ?? found);
  return answer;
}

/**
 * Sends a request that has the time in it. If its answer shows that the phone's clock is wrong, it is sent once more,
 * with the right time.
 */
export async function askAtServiceTime<T>(ask: (now: number) => Promise<T>): Promise<T> {
  const assumed = serviceLead.getState();
  const answer = await ask(getServiceTime());
  return serviceLead.getState() === assumed ? answer : ask(getServiceTime());
}
