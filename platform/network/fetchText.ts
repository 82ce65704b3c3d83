import { AnswerError } from './answerError';
import { ANSWER_TIMEOUT_MS } from './answerTimeout';

/**
 * Fetches a text without the HTTP client, for code that runs before the client has loaded. The request has the same
 * time limit, which also ends an incomplete answer.
 */
export async function fetchText(
  address: string,
  options?: Pick<RequestInit, 'credentials'>,
): Promise<string> {
  const end = new AbortController();
  const timer = setTimeout(() => end.abort(), ANSWER_TIMEOUT_MS);
  try {
    const response = await fetch(address, { ...options, signal: end.signal });
    if (!response.ok) throw new AnswerError(address, response.status, (name) => response.headers.get(name));
    return await response.text();
  } finally {
    clearTimeout(timer);
  }
}
