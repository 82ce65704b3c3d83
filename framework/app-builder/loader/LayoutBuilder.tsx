import { BlockBoundary } from '@framework/engagement/render/BlockBoundary';
import { type ComponentType, createContext, createElement, useContext } from 'react';
import { getBaseName, type LayoutBuilderObject, type LayoutProps } from './LayoutBuilderObject';

/** By their types with the version. Once registered they stay. */
const registered = new Map<string, ComponentType<LayoutProps>>();

/** Within an error boundary of the page's own, that one answers for what can't be drawn. */
const IsGuardedContext = createContext(false);

/** Zones choose among their children by the `object` that each of them carries. */
const toElement = (object: LayoutBuilderObject) => <LayoutNode object={object} />;

/** A part that is unknown, or can't be drawn, is left out with what lies in it; the rest of the page stays. */
function LayoutNode({ object: { childObjects = [], props, type } }: { object: LayoutBuilderObject }) {
  const isGuarded = useContext(IsGuardedContext);
  const Component = registered.get(type);
  if (!Component) return null;
  const drawn = createElement(Component, props, ...childObjects.map(toElement));
  if (getBaseName(type) === 'ErrorBoundaryComponent') {
    return (
      <BlockBoundary>
        <IsGuardedContext value={true}>{drawn}</IsGuardedContext>
      </BlockBoundary>
    );
  }
  return isGuarded ? drawn : <BlockBoundary>{drawn}</BlockBoundary>;
}

/** Draws a page from its root, with the components that were registered for its types. */
export const LayoutBuilder = Object.assign((root: LayoutBuilderObject) => <LayoutNode object={root} />, {
  hasComponent: (type: string): boolean => registered.has(type),
  /** A component checks its props by itself, whatever a page gives. */
  registerComponent(type: string, component: ComponentType<never>): void {
    registered.set(type, component as ComponentType<LayoutProps>);
  },
});
