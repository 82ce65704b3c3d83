import type { ComponentType } from 'react';

/** The props that a page sets on one of its components. They are untrusted until a component has checked them. */
export type PageProps = Readonly<Record<string, unknown>>;

export type PageComponent = ComponentType<PageProps>;

/** Wraps a component that pages use. */
export type Wrapper = (Component: PageComponent) => PageComponent;
