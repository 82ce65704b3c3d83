import type { Cursor } from './Cursor';

/**
 * A text as a literal. Quoted pieces that touch are one text: a backslash at the end would escape the single quote
 * that closes it, so what follows the last double quote then stands in a piece of its own.
 */
export function quote(text: string): string {
  if (!text.includes('"')) return `"${text}"`;
  const end = text.endsWith('\\') ? text.lastIndexOf('"') + 1 : text.length;
  const single = `'${text.slice(0, end).replaceAll("'", "\\'")}'`;
  return end < text.length ? `${single}"${text.slice(end)}"` : single;
}

function readSingleQuoted(cursor: Cursor): string {
  const pieces = [cursor.takeUntil("'")];
  while (pieces.at(-1)?.endsWith('\\')) pieces.push(cursor.takeUntil("'"));
  return pieces.join("'").replaceAll("\\'", "'");
}

/** Reads a text literal, if one is next. */
export function readQuoted(cursor: Cursor): string | undefined {
  const pieces: string[] = [];
  for (;;) {
    if (cursor.skip('"')) pieces.push(cursor.takeUntil('"'));
    else if (cursor.skip("'")) pieces.push(readSingleQuoted(cursor));
    else return pieces.length > 0 ? pieces.join('') : undefined;
  }
}
