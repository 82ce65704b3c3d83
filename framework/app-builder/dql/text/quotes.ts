import type { Cursor } from './Cursor';

/**
 * Quotes a text. A backslash at its end would escape the closing single quote, so the end is then put in double quotes:
 * adjacent quoted pieces are read as one text.
 */
export function quote(text: string): string {
  if (!text.includes('"')) return `"${text}"`;
  const end = text.endsWith('\\') ? text.lastIndexOf('"') + 1 : text.length;
  const single = `'${text.slice(0, end).replaceAll("'", "\\'")}'`;
  return end < text.length ? `${single}"${text.slice(end)}"` : single;
}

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
