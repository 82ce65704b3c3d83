import type { ComponentType } from 'react';

/** The props that a page gives to one of its parts. They are outside input until a component has checked them. */
export type PageProps = Readonly<Record<string, unknown>>;

export type PageComponent = ComponentType<PageProps>;

/** Puts another component around one that pages use. */
export type Wrapper = (Component: PageComponent) => PageComponent;
