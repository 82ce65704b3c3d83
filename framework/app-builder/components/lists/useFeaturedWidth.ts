import { evaluate } from '@framework/app-builder/dql/binding/evaluate';
import { makeRawDataResolver } from '@framework/app-builder/dql/resolve/resolvers';
import type { DqlExpression } from '@framework/app-builder/dql/tokens';
import { isOk } from '@framework/results/results';

type Widths = Readonly<Record<number, number>>;

/** The widths of a grid's items. Featured items may span several columns. */
export type FeaturedItemProps = {
  /** The number of columns by item index. */
  columnWidthTable?: Widths;
  /** The number of columns of each featured item. */
  featureItemsWidth?: number;
  /** The field or expression that marks an item as featured. */
  featuredItemsKey?: DqlExpression | string;
};

function isFeatured(item: unknown, key: NonNullable<FeaturedItemProps['featuredItemsKey']>): boolean {
  const context = { contexts: [item] };
  const value = typeof key === 'string' ? makeRawDataResolver(key)(context) : evaluate(key, context);
  return isOk(value) && Boolean(value.ok);
}

/** Returns the widths of the items that don't span exactly one column. `columnWidthTable` takes precedence. */
export function useFeaturedWidth(
  items: readonly unknown[],
  { columnWidthTable, featuredItemsKey, featureItemsWidth }: FeaturedItemProps,
): Widths | undefined {
  if (!featureItemsWidth) return columnWidthTable;
  const featured = items.flatMap((item, index) =>
    featuredItemsKey && isFeatured(item, featuredItemsKey) ? [[index, featureItemsWidth]] : [],
  );
  return { ...Object.fromEntries(featured), ...columnWidthTable };
}
