import {
  makeExternalScope,
  makeInspectScope,
  makeParentScope,
  makePathElement,
  makeRootScope,
  makeTaggedIndexedScope,
  makeThisScope,
  type PathElement,
  type Scope,
} from '../tokens';
import type { Cursor } from './Cursor';
import { readQuoted } from './quotes';

const NAME = /[A-Za-z_]\w*/y;
const POSITION = /(-?\d+)\]/y;
const PARENT = /\$parent\[(-?\d+)\]/y;
const TAGGED = /\$\(([^()[\]]*)(?:\[(\d+)\])?\)/y;

/** Reads the scope of an expression, such as "$root", if there is one next. */
export function readScope(cursor: Cursor): Scope | undefined {
  if (cursor.skip('$this')) return makeThisScope();
  if (cursor.skip('$root')) return makeRootScope();
  if (cursor.skip('$external')) return makeExternalScope();
  if (cursor.skip('$inspect')) return makeInspectScope();
  const parent = cursor.match(PARENT);
  if (parent) return makeParentScope(Number(parent[1]));
  const tagged = cursor.match(TAGGED);
  return tagged ? makeTaggedIndexedScope(tagged[1] ?? '', Number(tagged[2] ?? 0)) : undefined;
}

export const readName = (cursor: Cursor): string | undefined => cursor.match(NAME)?.[0];

/** Reads the content of square brackets: an index, a name, or a name in quotes. */
function readBracketed(cursor: Cursor): string {
  const position = cursor.match(POSITION)?.[1];
  if (position) return position;
  if (cursor.skip("'")) return cursor.readUntil("']");
  const name = readQuoted(cursor);
  return name !== undefined && cursor.skip(']') ? name : cursor.throwExpected('a name in brackets');
}

/** Reads the path from the scope to the value. */
export function readPath(cursor: Cursor): PathElement[] {
  const path: PathElement[] = [];
  for (;;) {
    if (cursor.skip('.')) path.push(makePathElement(readName(cursor) ?? cursor.throwExpected('a name')));
    else if (cursor.skip('[')) path.push(makePathElement(readBracketed(cursor)));
    else return path;
  }
}
