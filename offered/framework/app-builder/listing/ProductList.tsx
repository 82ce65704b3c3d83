import { Grid } from '@offered/framework/ui-kit/Grid/Grid';
import type { ComponentProps } from 'react';

type GridProps<T> = ComponentProps<typeof Grid<T>>;

export type ProductListProps<T> = Pick<
  GridProps<T>,
  'columns' | 'renderFooter' | 'renderHeader' | 'renderItem' | 'style'
> & {
  items: readonly T[];
  /** Overrides all other props of the grid. */
  gridProps?: Partial<GridProps<T>>;
};

/** Shows products in columns. */
export const ProductList = <T,>({ gridProps, items, ...grid }: ProductListProps<T>) => (
  <Grid data={items} {...grid} {...gridProps} />
);
