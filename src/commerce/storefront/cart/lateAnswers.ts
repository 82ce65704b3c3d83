import { createStateService } from '@/core/externalState/createExternalState';
import { noteChange } from './bagChanges';

/**
 * How many changes of the bag were made when nobody waited for them any more, or in another tab: the bag on show knows
 * nothing of them.
 */
export const lateAnswers = createStateService(0);

export function noteLateAnswer(): void {
  noteChange();
  lateAnswers.setState(lateAnswers.getState() + 1);
}
