/**
 * A text followed by the fragments that it spreads, and by those that these spread in turn: each definition once,
 * though several bring it. Every fragment begins a line.
 */
export function createDocument(text: string, ...fragments: string[]): string {
  const definitions = [text, ...fragments].flatMap((document) => document.trim().split(/\n(?=fragment )/));
  return [...new Set(definitions)].join('\n');
}
