/*
 * Turns whatever was thrown into an Error: errors pass through as the same object, strings become
 * the message, records with a text message are rebuilt with their name and codes, and the rest is
 * written as JSON.
 */
import { g } from '@/core/guards/g';

const isErrorRecord = g.object({
  message: g.string(),
  name: g.unknown(),
  code: g.unknown(),
  statusCode: g.unknown(),
});

/** Converts any thrown value to an error, since reports only accept errors. */
export function normalizeError(thrown: unknown): Error {
  if (thrown instanceof Error) return thrown;
  if (typeof thrown === 'string') return new Error(thrown);
  // For undefined, JSON.stringify returns undefined, which leaves the message empty.
  if (!isErrorRecord(thrown)) return new Error(JSON.stringify(thrown));
  const { message, name, code, statusCode } = thrown;
  const error = new Error(message);
  error.name = typeof name === 'string' ? name : 'NonErrorException';
  if (typeof code === 'string') Object.assign(error, { code });
  if (typeof statusCode === 'string' || typeof statusCode === 'number') Object.assign(error, { statusCode });
  return error;
}
