import { rememberShopper } from '@framework/engagement/service/contentCache';
import type { EngagementService } from '@framework/engagement/service/EngagementService';
import { emit } from '@framework/engagement/service/eventBus';
import { runExclusive } from '@framework/storage/runExclusive';
import { deleteOldAnswers, markAnswered, markOutdated, storeAnswer } from './storedAnswers';

/** The latest answer to each question that the service has not confirmed yet. */
const pending = new Map<string, { answer: string; isSameShopper: () => boolean }>();

export function getPendingAnswer(question: string): string | undefined {
  const pendingAnswer = pending.get(question);
  return pendingAnswer?.isSameShopper() ? pendingAnswer.answer : undefined;
}

/**
 * Sends a shopper's answer to the service, and returns whether it was accepted. Answers to the same question are sent
 * one after another, even from different blocks, so that the last one wins.
 */
export async function sendAnswer(
  client: Pick<EngagementService, 'setProfileAttributes'>,
  question: string,
  answer: string,
): Promise<boolean> {
  const isSameShopper = rememberShopper();
  const pendingAnswer = { answer, isSameShopper };
  pending.set(question, pendingAnswer);
  emit('pendingAnswerChanged');
  const send = async (): Promise<boolean> => {
    if (pending.get(question) !== pendingAnswer || !isSameShopper()) return false;
    // A late request to delete a previous shopper's answers would also delete this one.
    if (!(await deleteOldAnswers(client))) return false;
    await markAnswered(question);
    const isAccepted = await client.setProfileAttributes([{ key: question, value: answer }]);
    if (!isSameShopper()) {
      await markOutdated(question);
      await deleteOldAnswers(client);
      return false;
    }
    if (!isAccepted) return false;
    // The service has the answer, so it counts even if the device can't store it.
    await storeAnswer(question, answer).catch(console.warn);
    emit('answerChanged', { answer, question });
    return true;
  };
  try {
    return await runExclusive(`answer/${question}`, send);
  } finally {
    if (pending.get(question) === pendingAnswer) pending.delete(question);
    emit('pendingAnswerChanged');
  }
}
