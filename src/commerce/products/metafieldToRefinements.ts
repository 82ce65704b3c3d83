import type { FilterItem } from '@framework/commerce-datasource/records/LegacyProductIndex';
import { g } from '@/core/guards/g';
import { stringGuard } from '@/core/guards/guards';
import { parseJSON } from '@/core/guards/validate';

const SIZE_PREFIX = 'productsize-';

/** Parses the shop's own groups of filters in a metafield: {"brand": ["corla", …]}. Size tags have a prefix. */
export function metafieldToRefinements(
  metafield: { value: string } | null | undefined,
  sizeGroupIds: ReadonlySet<string>,
): FilterItem[] {
  const groups = parseJSON(metafield?.value, g.object({ strict: true }), { ignoreError: true }) ?? {};
  return Object.entries(groups).map(([id, list]) => {
    const isSize = sizeGroupIds.has(id);
    const titles = Array.isArray(list) ? list.filter(stringGuard) : [];
    return {
      id,
      title: (isSize ? `Size (${id})` : id).toUpperCase(),
      values: titles.map((title) => ({
        title,
        value: (isSize && !title.includes(SIZE_PREFIX) ? SIZE_PREFIX + title : title).toLowerCase(),
      })),
    };
  });
}
