import type { FilterItem } from '@framework/commerce-datasource/records/LegacyProductIndex';

/** The chosen values by the filter's id, in the order in which they were chosen. */
export type Selection = Record<string, string[]>;

export type FilterValue = NonNullable<FilterItem['values']>[number];

/** Adds a value to the chosen ones, or removes it if it is among them. */
export function toggleValue(chosen: readonly string[], value: string): string[] {
  return chosen.includes(value) ? chosen.filter((other) => other !== value) : [...chosen, value];
}

/** Counts a filter's chosen values, and lists their titles in the filter's own order. */
export function summarize({ values }: FilterItem, chosen: readonly string[]) {
  const titles = (values ?? []).filter(({ value }) => chosen.includes(value)).map(({ title }) => title);
  return { count: titles.length, summary: titles.join(', ') };
}
