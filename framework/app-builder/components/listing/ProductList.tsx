import { Grid } from '@framework/ui-kit/Grid/Grid';
import type { ComponentProps } from 'react';

type GridProps<T> = ComponentProps<typeof Grid<T>>;

export type ProductListProps<T> = Pick<
  GridProps<T>,
  'columns' | 'renderFooter' | 'renderHeader' | 'renderItem' | 'style'
> & {
  items: readonly T[];
  /** Laid over all others. */
  gridProps?: Partial<GridProps<T>>;
};

/** Products in columns. */
export const ProductList = <T,>({ gridProps, items, ...grid }: ProductListProps<T>) => (
  <Grid data={items} {...grid} {...gridProps} />
);
