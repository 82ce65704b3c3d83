import { type ComponentType, createElement, isValidElement, type JSX, type PropsWithChildren } from 'react';

/** How many columns the elements of a component take. */
const widths = new WeakMap<object, number>();

/** A component whose elements can stand among the data of a grid, which draws them as they are. */
export function makeGridItem<P extends object>(component: ComponentType<P>, width = 1): ComponentType<P> {
  const gridItem = (props: P) => createElement(component, props);
  widths.set(gridItem, width);
  return gridItem;
}

export const getGridItemWidth = (value: unknown): number | undefined =>
  isValidElement(value) && typeof value.type === 'function' ? widths.get(value.type) : undefined;

export const isGridItem = (value: unknown): value is JSX.Element => getGridItemWidth(value) !== undefined;

/** Takes a row of its own, whatever the columns. */
export const FullWidth = makeGridItem(
  ({ children }: PropsWithChildren) => children,
  Number.POSITIVE_INFINITY,
);
