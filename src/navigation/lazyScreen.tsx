import { type LazyComponent, lazyComponent } from '@platform/network/lazyComponent';
import type { ComponentType } from 'react';
import { LoadingFallback } from './LoadingFallback';

export type LazyScreen<P extends object = object> = LazyComponent<P>;

/** The fallback of a loading screen. It is lazy itself, since most screens never need it. */
const Fallback = () => <LoadingFallback />;

/** Returns a screen whose code loads when it is first shown, or earlier by `prefetch`. */
export const lazyScreen = <P extends object>(
  load: () => Promise<{ default: ComponentType<P> }>,
): LazyScreen<P> => lazyComponent(load, Fallback);
