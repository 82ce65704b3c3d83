import {
  type DqlToken,
  MAX_NESTING,
  type Operand,
  type PathElement,
  type PipeFunction,
  type Scope,
} from '../tokens';
import type { Cursor } from './Cursor';
import { readQuoted } from './quotes';
import { readName, readPath, readScope } from './readPath';

const NUMBER = /-?\d+(?:\.\d+)?(?:e[+-]?\d+)?/iy;
/** A regular expression in the data query language. A slash in square brackets or after a backslash does not end it. */
const REG_EXP = /\/((?:[^\\/[]|\\.|\[(?:[^\\\]]|\\.)*\])*)\/([a-z]*)/sy;

const makeField = (dataContext: Scope, paths: readonly PathElement[]): Operand => ({
  _tag: 'MergeField',
  value: { _tag: 'Root', dataContext, paths },
});

function readWord(cursor: Cursor): Operand | undefined {
  const word = readName(cursor);
  switch (word) {
    case 'true':
    case 'false':
      return { _tag: 'BooleanLiteral', value: word === 'true' };
    case 'null':
      return { _tag: 'NullLiteral' };
    case 'undefined':
      return { _tag: 'UndefinedLiteral' };
    default: {
      const start: PathElement[] = word ? [{ _tag: 'PathElement', name: word }] : [];
      const path = [...start, ...readPath(cursor)];
      return path.length > 0 ? makeField({ _tag: 'IndexedContext', value: 0 }, path) : undefined;
    }
  }
}

function readOperand(cursor: Cursor): Operand {
  const text = readQuoted(cursor);
  if (text !== undefined) return { _tag: 'StringLiteral', value: text };
  const number = cursor.match(NUMBER);
  if (number) return { _tag: 'NumberLiteral', value: Number(number[0]) };
  const [regExp, source = '', flags = ''] = cursor.match(REG_EXP) ?? [];
  if (regExp) return { _tag: 'RegExpLiteral', value: { source, flags } };
  const scope = readScope(cursor);
  if (scope) return makeField(scope, readPath(cursor));
  return readWord(cursor) ?? cursor.throwExpected('a value');
}

function readArgument(cursor: Cursor, depth: number): DqlToken {
  if (depth > MAX_NESTING) cursor.throwExpected('less nesting');
  cursor.skipWhitespace();
  return cursor.skip('{{') ? readGroup(cursor, depth) : { ...readOperand(cursor), pipes: [] };
}

function readPipe(cursor: Cursor, depth: number): PipeFunction {
  cursor.skipWhitespace();
  const name = readName(cursor) ?? cursor.throwExpected('the name of a pipe');
  const args: DqlToken[] = [];
  while (cursor.skipSpaced(':')) args.push(readArgument(cursor, depth + 1));
  return { _tag: 'PipeFunction', name, args };
}

/** Reads a value and its pipes inside a group. */
export function readPiped(cursor: Cursor, depth = 0): DqlToken {
  cursor.skipWhitespace();
  const operand = readOperand(cursor);
  const pipes: PipeFunction[] = [];
  while (cursor.skipSpaced('|')) pipes.push(readPipe(cursor, depth));
  return { ...operand, pipes };
}

/** Reads the rest of a group, after its opening braces. */
export function readGroup(cursor: Cursor, depth = 0): DqlToken {
  const token = readPiped(cursor, depth);
  return cursor.skipSpaced('}}') ? token : cursor.throwExpected('}}');
}
