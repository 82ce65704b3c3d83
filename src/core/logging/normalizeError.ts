import { g } from '@/core/guards/g';

const isErrorRecord = g.object({ message: g.string() });
const isText = g.string();
const isTextOrNumber = (value: unknown): value is string | number => isText(value) || g.number()(value);

/** Anything can be thrown; a report is about an error. */
export function normalizeError(thrown: unknown): Error {
  if (thrown instanceof Error) return thrown;
  if (isText(thrown)) return new Error(thrown);
  if (!isErrorRecord(thrown)) return new Error(JSON.stringify(thrown));
  const error = new Error(thrown.message);
  error.name = 'name' in thrown && isText(thrown.name) ? thrown.name : 'NonErrorException';
  if ('code' in thrown && isText(thrown.code)) Object.assign(error, { code: thrown.code });
  if ('statusCode' in thrown && isTextOrNumber(thrown.statusCode)) {
    Object.assign(error, { statusCode: thrown.statusCode });
  }
  return error;
}
