import { createStateService } from '@/core/externalState/createExternalState';

/** How many answers the stores have given: who waits until they can be reached again follows it. */
export const storeAnswers = createStateService(0);
