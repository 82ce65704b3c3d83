import {
  addPathToRoot,
  addPipes,
  type DqlToken,
  MAX_NESTING,
  makeBooleanLiteral,
  makeEmptyRootToken,
  makeMergeField,
  makeNullLiteral,
  makeNumberLiteral,
  makePathElement,
  makePipeToken,
  makeRegExpLiteral,
  makeStringLiteral,
  makeUndefinedLiteral,
  type PipeFunction,
} from '../tokens';
import type { Cursor } from './Cursor';
import { readQuoted } from './quotes';
import { readName, readPath, readScope } from './readPath';

const NUMBER = /-?\d+(?:\.\d+)?(?:e[+-]?\d+)?/iy;
/** A regular expression in the data query language. A slash in square brackets or after a backslash does not end it. */
const REG_EXP = /\/((?:[^\\/[]|\\.|\[(?:[^\\\]]|\\.)*\])*)\/([a-z]*)/sy;

function readWord(cursor: Cursor): DqlToken | undefined {
  const word = readName(cursor);
  switch (word) {
    case 'true':
    case 'false':
      return makeBooleanLiteral(word === 'true');
    case 'null':
      return makeNullLiteral();
    case 'undefined':
      return makeUndefinedLiteral();
    default: {
      const path = [...(word ? [makePathElement(word)] : []), ...readPath(cursor)];
      return path.length > 0 ? makeMergeField(addPathToRoot(makeEmptyRootToken())(path)) : undefined;
    }
  }
}

function readOperand(cursor: Cursor): DqlToken {
  const text = readQuoted(cursor);
  if (text !== undefined) return makeStringLiteral(text);
  const number = cursor.match(NUMBER);
  if (number) return makeNumberLiteral(Number(number[0]));
  const [regExp, source = '', flags = ''] = cursor.match(REG_EXP) ?? [];
  if (regExp) return makeRegExpLiteral({ source, flags });
  const scope = readScope(cursor);
  if (scope) return makeMergeField(addPathToRoot(makeEmptyRootToken(scope))(readPath(cursor)));
  return readWord(cursor) ?? cursor.throwExpected('a value');
}

function readArgument(cursor: Cursor, depth: number): DqlToken {
  if (depth > MAX_NESTING) cursor.throwExpected('less nesting');
  cursor.skipWhitespace();
  return cursor.skip('{{') ? readGroup(cursor, depth) : readOperand(cursor);
}

function readPipe(cursor: Cursor, depth: number): PipeFunction {
  cursor.skipWhitespace();
  const name = readName(cursor) ?? cursor.throwExpected('the name of a pipe');
  const args: DqlToken[] = [];
  while (cursor.skipSpaced(':')) args.push(readArgument(cursor, depth + 1));
  return makePipeToken(name, args);
}

/** Reads a value and its pipes inside a group. */
export function readPiped(cursor: Cursor, depth = 0): DqlToken {
  cursor.skipWhitespace();
  const operand = readOperand(cursor);
  const pipes: PipeFunction[] = [];
  while (cursor.skipSpaced('|')) pipes.push(readPipe(cursor, depth));
  return addPipes(operand, pipes);
}

/** Reads the rest of a group, after its opening braces. */
export function readGroup(cursor: Cursor, depth = 0): DqlToken {
  const token = readPiped(cursor, depth);
  return cursor.skipSpaced('}}') ? token : cursor.throwExpected('}}');
}
