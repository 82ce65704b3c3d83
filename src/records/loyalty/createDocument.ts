/**
 * Adds fragments to a GraphQL operation or fragment, together with those that they include, each only once. Every
 * fragment must begin on a new line.
 */
export function createDocument(text: string, ...fragments: string[]): string {
  const definitions = [text, ...fragments].flatMap((document) => document.trim().split(/\n(?=fragment )/));
  return [...new Set(definitions)].join('\n');
}
