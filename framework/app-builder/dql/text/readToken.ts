import {
  type DqlToken,
  MAX_NESTING,
  type Operand,
  type PathElement,
  type PipeFunction,
  type Scope,
} from '../tokens';
import type { Cursor } from './Cursor';

function readSingleQuoted(cursor: Cursor): string {
  const pieces = [cursor.readUntil("'")];
  while (pieces.at(-1)?.endsWith('\\')) pieces.push(cursor.readUntil("'"));
  return pieces.join("'").replaceAll("\\'", "'");
}

/** Reads a text in quotes, if there is one next. */
export function readQuoted(cursor: Cursor): string | undefined {
  const pieces: string[] = [];
  for (;;) {
    if (cursor.skip('"')) pieces.push(cursor.readUntil('"'));
    else if (cursor.skip("'")) pieces.push(readSingleQuoted(cursor));
    else return pieces.length > 0 ? pieces.join('') : undefined;
  }
}

const NAME = /[A-Za-z_]\w*/y;
const POSITION = /(-?\d+)\]/y;
const PARENT = /\$parent\[(-?\d+)\]/y;
const TAGGED = /\$\(([^()[\]]*)(?:\[(\d+)\])?\)/y;

/** Reads the scope of an expression, such as "$root", if there is one next. */
function readScope(cursor: Cursor): Scope | undefined {
  if (cursor.skip('$this')) return { _tag: 'IndexedContext', value: 0 };
  if (cursor.skip('$root')) return { _tag: 'RootContext' };
  if (cursor.skip('$external')) return { _tag: 'ExternalContext' };
  if (cursor.skip('$inspect')) return { _tag: 'InspectContext' };
  const parent = cursor.match(PARENT);
  if (parent) return { _tag: 'IndexedContext', value: Number(parent[1]) };
  const [tagged, tag = '', index = 0] = cursor.match(TAGGED) ?? [];
  return tagged ? { _tag: 'TaggedIndexedContext', value: { index: Number(index), tag } } : undefined;
}

const readName = (cursor: Cursor): string | undefined => cursor.match(NAME)?.[0];

/** Reads the content of square brackets: an index, a name, or a name in quotes. */
function readBracketed(cursor: Cursor): string {
  const position = cursor.match(POSITION)?.[1];
  if (position) return position;
  if (cursor.skip("'")) return cursor.readUntil("']");
  const name = readQuoted(cursor);
  return name !== undefined && cursor.skip(']') ? name : cursor.throwExpected('a name in brackets');
}

/** Reads the path from the scope to the value. */
function readPath(cursor: Cursor): PathElement[] {
  const path: PathElement[] = [];
  for (;;) {
    if (cursor.skip('.')) {
      path.push({ _tag: 'PathElement', name: readName(cursor) ?? cursor.throwExpected('a name') });
    } else if (cursor.skip('[')) path.push({ _tag: 'PathElement', name: readBracketed(cursor) });
    else return path;
  }
}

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
