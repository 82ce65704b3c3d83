import { type ComponentType, createElement, isValidElement, type JSX, type PropsWithChildren } from 'react';

/** The number of columns that a component's elements take. */
const widths = new WeakMap<object, number>();

/** Makes a component whose elements can stand among a grid's data. The grid renders them as they are. */
export function makeGridItem<P extends object>(component: ComponentType<P>, width = 1): ComponentType<P> {
  const gridItem = (props: P) => createElement(component, props);
  widths.set(gridItem, width);
  return gridItem;
}

export const getGridItemWidth = (value: unknown): number | undefined =>
  isValidElement(value) && typeof value.type === 'function' ? widths.get(value.type) : undefined;

export const isGridItem = (value: unknown): value is JSX.Element => getGridItemWidth(value) !== undefined;

/** Takes a whole row of a grid, whatever the number of columns. */
export const FullWidth = makeGridItem(
  ({ children }: PropsWithChildren) => children,
  Number.POSITIVE_INFINITY,
);
