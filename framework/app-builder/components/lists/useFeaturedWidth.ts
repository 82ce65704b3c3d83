import { evaluate } from '@framework/app-builder/dql/binding/evaluate';
import { makeRawDataResolver } from '@framework/app-builder/dql/resolve/resolvers';
import type { DqlExpression } from '@framework/app-builder/dql/tokens';
import { isOk } from '@framework/results/results';

type Widths = Readonly<Record<number, number>>;

/** The widths of a grid's items. Featured items may take several columns. */
export type Featuring = {
  /** How many columns an item takes, by the item's index. */
  columnWidthTable?: Widths;
  /** How many columns each featured item takes. */
  featureItemsWidth?: number;
  /** Tells of each item whether it is featured. */
  featuredItemsKey?: DqlExpression | string;
};

function isFeatured(item: unknown, key: NonNullable<Featuring['featuredItemsKey']>): boolean {
  const record = { contexts: [item] };
  const value = typeof key === 'string' ? makeRawDataResolver(key)(record) : evaluate(key, record);
  return isOk(value) && Boolean(value.ok);
}

/** The items that don't take exactly one column, with their widths. A width given for the item itself comes first. */
export function useFeaturedWidth(
  items: readonly unknown[],
  { columnWidthTable, featuredItemsKey, featureItemsWidth }: Featuring,
): Widths | undefined {
  if (!featureItemsWidth) return columnWidthTable;
  const featured = items.flatMap((item, index) =>
    featuredItemsKey && isFeatured(item, featuredItemsKey) ? [[index, featureItemsWidth]] : [],
  );
  return { ...Object.fromEntries(featured), ...columnWidthTable };
}
