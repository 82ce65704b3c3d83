import { ANSWER_TIMEOUT_MS } from './answerTimeout';

/**
 * Whether a web page can be reached. A frame doesn't tell this, and some servers don't let other pages read their
 * answers.
 */
export async function isPageReachable(address: string): Promise<boolean> {
  const signal = AbortSignal.timeout(ANSWER_TIMEOUT_MS);
  try {
    return (await fetch(address, { signal })).ok;
  } catch {
    return fetch(address, { mode: 'no-cors', signal }).then(
      () => true,
      () => false,
    );
  }
}
