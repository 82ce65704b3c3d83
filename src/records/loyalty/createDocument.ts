/**
 * Adds the fragments that a GraphQL text needs, and the fragments of those, each only once. Every fragment must begin
 * on a new line.
 */
export function createDocument(text: string, ...fragments: string[]): string {
  const definitions = [text, ...fragments].flatMap((document) => document.trim().split(/\n(?=fragment )/));
  return [...new Set(definitions)].join('\n');
}
