import { createExternalState } from '@framework/state/createExternalState';
import { Fragment, type PropsWithChildren, type ReactNode, useEffect, useId } from 'react';

const [useLayers, layers] = createExternalState<ReadonlyMap<string, ReactNode>>(new Map());

/** Renders its children over Home's tabs, with the latest portal on top. */
export function Portal({ children }: PropsWithChildren) {
  const id = useId();
  useEffect(() => layers.setState(new Map(layers.getState()).set(id, children)), [children, id]);
  useEffect(() => () => layers.setState(new Map([...layers.getState()].filter(([key]) => key !== id))), [id]);
  return null;
}

/** Renders the portals' children. */
export const PortalHost = () =>
  [...useLayers()].map(([id, children]) => <Fragment key={id}>{children}</Fragment>);
