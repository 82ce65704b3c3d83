import { escapePattern } from '@framework/text/escapePattern';

type Segment = { str: string; isHighlight: boolean };

/**
 * Splits a title into segments, so that each match of the typed text can be highlighted. Case-insensitive. Joined, the
 * segments are the title again.
 */
export function highlightStr(title: string, query = ''): Segment[] {
  const substrings = query ? title.split(new RegExp(`(${escapePattern(query)})`, 'gi')) : [title];
  if (substrings.length === 1) return [{ str: title, isHighlight: false }];
  // Every other segment is a match.
  return substrings
    .map((str, index) => ({ str, isHighlight: index % 2 === 1 }))
    .filter(({ str }) => str !== '');
}
