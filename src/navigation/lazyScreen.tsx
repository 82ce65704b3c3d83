import { type LateComponent, lateComponent } from '@platform/network/lateComponent';
import type { ComponentType } from 'react';
import { LateLoading } from './LateLoading';

export type LazyScreen<P extends object = object> = LateComponent<P>;

/** The stand-in while a screen loads. It is loaded late itself, since most screens never need it. */
const StandIn = () => <LateLoading />;

/** A screen whose code loads when it is first shown, or before that by `prefetch`. */
export const lazyScreen = <P extends object>(
  load: () => Promise<{ default: ComponentType<P> }>,
): LazyScreen<P> => lateComponent(load, StandIn);
