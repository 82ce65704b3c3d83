import { AnswerError } from './answerError';
import { ANSWER_TIMEOUT_MS } from './answerTimeout';

/** Uses no `fetch`: that of phones takes the first part of an answer that breaks off for all of it. */
export async function fetchText(
  address: string,
  options?: Pick<RequestInit, 'credentials'>,
): Promise<string> {
  const request = new XMLHttpRequest();
  const timer = setTimeout(() => request.abort(), ANSWER_TIMEOUT_MS);
  try {
    await new Promise((resolve, reject) => {
      request.onload = resolve;
      // `loadend` also follows an error, `abort` and a time limit of the phone's own.
      request.onloadend = () => reject(new Error(`${address} could not be fetched`));
      request.open('GET', address);
      request.withCredentials = options?.credentials !== 'omit';
      request.send();
    });
  } finally {
    clearTimeout(timer);
  }
  if (request.status < 200 || request.status >= 300) {
    throw new AnswerError(address, request.status, (name) => request.getResponseHeader(name));
  }
  return request.responseText;
}
