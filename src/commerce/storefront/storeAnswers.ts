import { createStateService } from '@/core/externalState/createExternalState';

/** Counts the stores' answers. Code that waits for a connection can subscribe to it. */
export const storeAnswers = createStateService(0);
