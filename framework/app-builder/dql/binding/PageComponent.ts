import type { ComponentType } from 'react';

/** What a part of a page is given: outside input, until a component has looked at it. */
export type PageProps = Readonly<Record<string, unknown>>;

export type PageComponent = ComponentType<PageProps>;

/** Puts something around a component that pages use. */
export type Wrapper = (Component: PageComponent) => PageComponent;
