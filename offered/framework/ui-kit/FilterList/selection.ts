import type { FilterItem } from '@framework/shop-records/legacyRecords';

/** The selected values by filter id, in the order in which they were selected. */
export type Selection = Record<string, string[]>;

export type FilterValue = NonNullable<FilterItem['values']>[number];

/** Adds a value to the selected ones, or removes it if it is already selected. */
export function toggleValue(selected: readonly string[], value: string): string[] {
  return selected.includes(value) ? selected.filter((other) => other !== value) : [...selected, value];
}

/** Counts a filter's selected values, and lists their titles in the filter's own order. */
export function summarize({ values }: FilterItem, selected: readonly string[]) {
  const titles = (values ?? []).filter(({ value }) => selected.includes(value)).map(({ title }) => title);
  return { count: titles.length, summary: titles.join(', ') };
}
