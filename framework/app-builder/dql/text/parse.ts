import { fail, ok, type Result } from '@framework/results/results';
import type { DqlExpression, DqlToken } from '../tokens';
import { Cursor } from './Cursor';
import { readGroup } from './readToken';

const MAX_CACHED = 1000;

/** Creates a parser for whole strings that caches its results. */
export function createParser<T>(read: (cursor: Cursor) => T) {
  const cache = new Map<string, Result<T, string>>();

  const parseWhole = (text: string): Result<T, string> => {
    const cursor = new Cursor(text);
    try {
      const value = read(cursor);
      return cursor.isAtEnd() ? ok(value) : cursor.throwExpected('the end');
    } catch (error) {
      return fail(`Unreadable expression: ${error instanceof Error ? error.message : error}`);
    }
  };

  return (text: string): Result<T, string> => {
    const cached = cache.get(text);
    if (cached) return cached;
    if (cache.size >= MAX_CACHED) cache.clear();
    const result = parseWhole(text);
    cache.set(text, result);
    return result;
  };
}

/** Parses a text that consists of a single group. */
export const parsePureExpression = createParser(
  (cursor): DqlExpression => [cursor.skip('{{') ? readGroup(cursor) : cursor.throwExpected('{{')],
);

/** Parses a text with groups in it. */
export const parseMixedExpression = createParser((cursor): DqlExpression => {
  const tokens: DqlToken[] = [];
  while (!cursor.isAtEnd()) {
    const text = cursor.readText();
    if (text) tokens.push({ _tag: 'StringLiteral', value: text, pipes: [] });
    if (cursor.skip('{{')) tokens.push(readGroup(cursor));
  }
  return tokens;
});
