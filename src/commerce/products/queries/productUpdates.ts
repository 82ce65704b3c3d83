/** When a request of the bag was sent: its number in the sequence of all of them. */
export type RequestStamp = { sequence: number };

let count = 0;

/** Stamps a request of the bag, right before it is sent. */
export function stampRequest(): RequestStamp {
  count += 1;
  return { sequence: count };
}
