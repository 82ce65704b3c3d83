import { BlockBoundary } from '@framework/engagement/render/BlockBoundary';
import { type ComponentType, createContext, createElement, useContext } from 'react';
import { findComponent } from './componentTable';
import { getBaseName, type NodeProps, type PageNode } from './readPage';

/** Whether a component is inside an error boundary of the page, which then handles its errors. */
const IsGuardedContext = createContext(false);

/** Zones select their children by the prop `object`. */
const toElement = (object: PageNode) => <Node object={object} />;

/**
 * Renders a component of a page. If it is unknown or can't be rendered, it is omitted with its children, and the rest
 * stays.
 */
function Node({ object: { childObjects = [], props, type } }: { object: PageNode }) {
  const isGuarded = useContext(IsGuardedContext);
  // Components check the props of a page themselves, so any can be rendered.
  const Component = findComponent(type) as ComponentType<NodeProps> | undefined;
  if (!Component) return null;
  const rendered = createElement(Component, props, ...childObjects.map(toElement));
  if (getBaseName(type) === 'ErrorBoundaryComponent') {
    return (
      <BlockBoundary>
        <IsGuardedContext value={true}>{rendered}</IsGuardedContext>
      </BlockBoundary>
    );
  }
  return isGuarded ? rendered : <BlockBoundary>{rendered}</BlockBoundary>;
}

/** Renders a page from its root. */
export const PageTree = (root: PageNode) => <Node object={root} />;
