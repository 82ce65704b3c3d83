import { compareStrings } from '@/core/utilities/lists';

export type AlphabetItem = { key: string; value: string };
export type AlphabetSection = { title: string; data: AlphabetItem[] };

/** The title of the section for items that do not begin with a letter from A to Z. */
const OTHER_TITLE = '#';

/** Groups items by their first letters. Preserves their order in each section. */
export function groupByAlphabet(items: readonly AlphabetItem[]): AlphabetSection[] {
  const sections = new Map<string, AlphabetSection>();
  for (const item of items) {
    const initial = item.value.charAt(0).toUpperCase();
    const title = /^[A-Z]$/.test(initial) ? initial : OTHER_TITLE;
    const section = sections.get(title) ?? { data: [], title };
    section.data.push(item);
    sections.set(title, section);
  }
  return [...sections.values()].sort((first, second) => compareStrings(first.title, second.title));
}
