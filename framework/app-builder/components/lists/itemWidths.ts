import { evaluate } from '@framework/app-builder/dql/resolve/evaluate';
import { parsePureExpression } from '@framework/app-builder/dql/text/parse';
import type { DqlExpression } from '@framework/app-builder/dql/tokens';
import { isOk, ok } from '@framework/results/results';

type Widths = Readonly<Record<number, number>>;

/** The widths of a grid's items. Featured items may span several columns. */
export type FeaturedItemProps = {
  /** The number of columns by item index. */
  columnWidthTable?: Widths;
  /** The number of columns of each featured item. */
  featureItemsWidth?: number;
  /** The expression that marks an item as featured. */
  featuredItemsKey?: DqlExpression | string;
};

function isFeatured(item: unknown, key: NonNullable<FeaturedItemProps['featuredItemsKey']>): boolean {
  const expression = typeof key === 'string' ? parsePureExpression(key) : ok(key);
  const value = isOk(expression) ? evaluate(expression.ok, { contexts: [item] }) : expression;
  return isOk(value) && Boolean(value.ok);
}

/** Returns the widths of the items that don't span exactly one column. `columnWidthTable` takes precedence. */
export function getItemWidths(
  items: readonly unknown[],
  { columnWidthTable, featuredItemsKey, featureItemsWidth }: FeaturedItemProps,
): Widths | undefined {
  if (!featureItemsWidth) return columnWidthTable;
  const featured = items.flatMap((item, index) =>
    featuredItemsKey && isFeatured(item, featuredItemsKey) ? [[index, featureItemsWidth]] : [],
  );
  return { ...Object.fromEntries(featured), ...columnWidthTable };
}
