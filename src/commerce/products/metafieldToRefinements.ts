import { isObject } from '@framework/guards/isObject';
import type { FilterItem } from '@framework/shop-records/legacy/LegacyProductIndex';
import { parseJSON } from '@/core/guards/validate';

/** Parses the shop's own groups of filters in a metafield: {"brand": ["corla", …]}. */
export function metafieldToRefinements(metafield: { value: string } | null | undefined): FilterItem[] {
  const groups = parseJSON(metafield?.value, isObject, { ignoreError: true }) ?? {};
  return Object.entries(groups).map(([id, list]) => ({
    id,
    title: id.toUpperCase(),
    values: (Array.isArray(list) ? list.filter((title) => typeof title === 'string') : []).map((title) => ({
      title,
      value: title.toLowerCase(),
    })),
  }));
}
