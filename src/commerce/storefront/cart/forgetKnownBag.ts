import { noteLateAnswer } from './lateAnswers';
import { forgetAllLost } from './lostAdditions';

/** Forgets what is remembered of the bag after another tab has changed it. The bag is then read anew. */
export function forgetKnownBag(): void {
  forgetAllLost();
  noteLateAnswer();
}
