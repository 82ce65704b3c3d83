/**
 * Adds the fragments that a GraphQL text needs, and the fragments of those. Each is added once, even if several texts
 * bring it. Every fragment must begin on a new line.
 */
export function createDocument(text: string, ...fragments: string[]): string {
  const definitions = [text, ...fragments].flatMap((document) => document.trim().split(/\n(?=fragment )/));
  return [...new Set(definitions)].join('\n');
}
