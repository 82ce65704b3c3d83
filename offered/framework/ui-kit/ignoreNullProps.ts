import { dropNulls } from '@offered/framework/ui-kit/dropNulls';
import { createElement, type ElementType } from 'react';

/** Wraps components, so that a `null` prop counts as missing. Published pages are JSON, which has no `undefined`. */
export const ignoreNullProps = <Kit extends Record<string, ElementType>>(kit: Kit): Kit =>
  new Proxy(kit, {
    // A component's module is loaded when the component is first rendered.
    get: (_, name) => (props: Record<string, unknown>) =>
      createElement(Reflect.get(kit, name), dropNulls(props)),
  });
