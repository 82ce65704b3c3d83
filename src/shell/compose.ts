import { type ComponentType, createElement, type ReactNode } from 'react';

type Props = { children: ReactNode };
type Provider = ComponentType<Props>;

/** Nests providers into one component. The first one is the innermost. */
export const compose =
  (providers: readonly Provider[]) =>
  ({ children }: Props): ReactNode =>
    providers.reduce<ReactNode>((inner, Provider) => createElement(Provider, null, inner), children);

/** Returns a provider with fixed props. */
export const withProps =
  <const P extends object>(Provider: ComponentType<P & Props>, props: P): Provider =>
  ({ children }) =>
    createElement(Provider, { ...props, children });
