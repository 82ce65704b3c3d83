import { type LazyComponent, lazyComponent } from '@platform/network/lazyComponent';
import type { ComponentType } from 'react';
import { LoadingFallback } from './LoadingFallback';

export type LazyScreen<P extends object = object> = LazyComponent<P>;

/** The stand-in while a screen loads. It is loaded late itself, since most screens never need it. */
const StandIn = () => <LoadingFallback />;

/** A screen whose code loads when it is first shown, or before that by `prefetch`. */
export const lazyScreen = <P extends object>(
  load: () => Promise<{ default: ComponentType<P> }>,
): LazyScreen<P> => lazyComponent(load, StandIn);
