import type { FilterItem } from '@framework/commerce-datasource/records/LegacyProductIndex';

/** The chosen values by the filter's id, in the order in which they were chosen. */
export type Selection = Record<string, string[]>;

export type FilterValue = NonNullable<FilterItem['values']>[number];

/** A value that is chosen already is taken back, and leaves its list in the selection even when it was the last. */
export function toggleValue(chosen: readonly string[], value: string): string[] {
  return chosen.includes(value) ? chosen.filter((other) => other !== value) : [...chosen, value];
}

/** How many of a filter's values are chosen, and their titles in the filter's own order. */
export function summarize({ values }: FilterItem, chosen: readonly string[]) {
  const titles = (values ?? []).filter(({ value }) => chosen.includes(value)).map(({ title }) => title);
  return { count: titles.length, summary: titles.join(', ') };
}
