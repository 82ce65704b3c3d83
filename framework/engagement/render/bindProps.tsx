import type { ComponentType } from 'react';

/** Returns the same component with some of its props preset. */
export function bindProps<Bound extends object, Props extends object>(
  Component: ComponentType<Props & Bound>,
  bound: Bound,
): ComponentType<Props> {
  return (props) => <Component {...props} {...bound} />;
}
