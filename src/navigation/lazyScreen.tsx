import { type LazyComponent, lazyComponent } from '@platform/network/lazyComponent';
import type { ComponentType } from 'react';
import { LoadingFallback } from './LoadingFallback';

export type LazyScreen<P extends object = object> = LazyComponent<P>;

/** Keeps the module of `LoadingFallback` from loading until a screen needs it, which most never do. */
const Fallback = () => <LoadingFallback />;

/** Returns a screen whose code loads when it is first shown, or earlier by `prefetch`. */
export const lazyScreen = <P extends object>(
  load: () => Promise<{ default: ComponentType<P> }>,
): LazyScreen<P> => lazyComponent(load, Fallback);
