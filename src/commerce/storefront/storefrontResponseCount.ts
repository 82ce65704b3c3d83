import { createObservableValue } from '@framework/state/createExternalState';

/** Counts the stores' responses. Code that waits for a connection can subscribe to it. */
export const storefrontResponseCount = createObservableValue(0);
