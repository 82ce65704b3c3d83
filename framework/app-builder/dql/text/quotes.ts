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
