import type { Cursor } from './Cursor';

/**
 * Writes a text in quotes. Where the text ends with a backslash, this would escape the closing single quote. So the end
 * of the text then stands in double quotes of its own: quoted pieces that touch are read as one text.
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

/** Reads a text in quotes, if there is one next. */
export function readQuoted(cursor: Cursor): string | undefined {
  const pieces: string[] = [];
  for (;;) {
    if (cursor.skip('"')) pieces.push(cursor.takeUntil('"'));
    else if (cursor.skip("'")) pieces.push(readSingleQuoted(cursor));
    else return pieces.length > 0 ? pieces.join('') : undefined;
  }
}
