/* The feed's event bus. `emit` calls all listeners synchronously. */

type FeedEvents = {
  /** The feeds should reload: immediately, if the shopper has requested it. */
  attributesChanged: { isUserInitiated: boolean };
  /** The values for placeholders in posts, such as the shopper's first name, have changed. */
  dynamicDataChanged: undefined;
  /** The shopper has made a choice for a card of the dashboard, such as to hide it. */
  cardStateChanged: { id: string; choice: string };
  /** `answer` is empty if it was deleted. */
  answerChanged: { question: string; answer: string };
  /** An answer is being sent to the service, or its request has ended. */
  pendingAnswerChanged: undefined;
};

type Name = keyof FeedEvents;
type Listener<N extends Name> = (payload: FeedEvents[N]) => void;
type Listeners = { [N in Name]: Set<Listener<N>> };

export type Subscription = { remove: () => void };

const listeners: Listeners = {
  attributesChanged: new Set(),
  dynamicDataChanged: new Set(),
  cardStateChanged: new Set(),
  answerChanged: new Set(),
  pendingAnswerChanged: new Set(),
};

export function subscribe<N extends Name>(name: N, listener: Listener<N>): Subscription {
  listeners[name].add(listener);
  return { remove: () => void listeners[name].delete(listener) };
}

export function emit<N extends Name>(
  name: N,
  ...[payload]: FeedEvents[N] extends undefined ? [] : [FeedEvents[N]]
): void {
  for (const listener of [...listeners[name]]) listener(payload as FeedEvents[N]);
}
