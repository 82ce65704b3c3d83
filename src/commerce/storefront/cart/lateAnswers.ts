import { createStateService } from '@/core/externalState/createExternalState';

/** How many changes of the bag were made when nobody waited for them any more: the bag on show knows nothing of them. */
export const lateAnswers = createStateService(0);
