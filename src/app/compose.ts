import { type ComponentType, createElement, type ReactNode } from 'react';

type Props = { children: ReactNode };
type Provider = ComponentType<Props>;

/** Makes one component of many that each go around their children; the first is the innermost. */
export const compose =
  (providers: readonly Provider[]) =>
  ({ children }: Props): ReactNode =>
    providers.reduce<ReactNode>((inner, Provider) => createElement(Provider, null, inner), children);

/** A provider with the properties that it always gets. */
export const withProps =
  <const P extends object>(Provider: ComponentType<P & Props>, props: P): Provider =>
  ({ children }) =>
    createElement(Provider, { ...props, children });
