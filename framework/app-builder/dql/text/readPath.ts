import type { PathElement, Scope } from '../tokens';
import type { Cursor } from './Cursor';
import { readQuoted } from './quotes';

const NAME = /[A-Za-z_]\w*/y;
const POSITION = /(-?\d+)\]/y;
const PARENT = /\$parent\[(-?\d+)\]/y;
const TAGGED = /\$\(([^()[\]]*)(?:\[(\d+)\])?\)/y;

/** Reads the scope of an expression, such as "$root", if there is one next. */
export function readScope(cursor: Cursor): Scope | undefined {
  if (cursor.skip('$this')) return { _tag: 'IndexedContext', value: 0 };
  if (cursor.skip('$root')) return { _tag: 'RootContext' };
  if (cursor.skip('$external')) return { _tag: 'ExternalContext' };
  if (cursor.skip('$inspect')) return { _tag: 'InspectContext' };
  const parent = cursor.match(PARENT);
  if (parent) return { _tag: 'IndexedContext', value: Number(parent[1]) };
  const [tagged, tag = '', index = 0] = cursor.match(TAGGED) ?? [];
  return tagged ? { _tag: 'TaggedIndexedContext', value: { index: Number(index), tag } } : undefined;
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
    if (cursor.skip('.')) {
      path.push({ _tag: 'PathElement', name: readName(cursor) ?? cursor.throwExpected('a name') });
    } else if (cursor.skip('[')) path.push({ _tag: 'PathElement', name: readBracketed(cursor) });
    else return path;
  }
}
