import { type ComponentType, createElement, isValidElement, type JSX, type PropsWithChildren } from 'react';

/** The number of columns that a component's elements span. */
const widths = new WeakMap<object, number>();

/** Creates a component whose elements can be mixed with a grid's data. The grid renders them unchanged. */
export function makeGridItem<P extends object>(component: ComponentType<P>, width = 1): ComponentType<P> {
  const gridItem = (props: P) => createElement(component, props);
  widths.set(gridItem, width);
  return gridItem;
}

export const getGridItemWidth = (value: unknown): number | undefined =>
  isValidElement(value) && typeof value.type === 'function' ? widths.get(value.type) : undefined;

export const isGridItem = (value: unknown): value is JSX.Element => getGridItemWidth(value) !== undefined;

/** Spans a whole row of a grid, regardless of the number of columns. */
export const FullWidth = makeGridItem(
  ({ children }: PropsWithChildren) => children,
  Number.POSITIVE_INFINITY,
);
