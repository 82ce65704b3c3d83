import { BlockBoundary } from '@framework/engagement/render/BlockBoundary';
import { type ComponentType, createContext, createElement, useContext } from 'react';
import { getBaseName, type LayoutBuilderObject, type LayoutProps } from './LayoutBuilderObject';

/** The registered React components, by type with version. */
const registered = new Map<string, ComponentType<LayoutProps>>();

/** Whether a component is inside an error boundary of the page, which then handles its errors. */
const IsGuardedContext = createContext(false);

/** Zones select their children by the prop `object`. */
const toElement = (object: LayoutBuilderObject) => <LayoutNode object={object} />;

/**
 * Renders a component of a page. If it is unknown or can't be rendered, it is omitted with its children, and the rest
 * stays.
 */
function LayoutNode({ object: { childObjects = [], props, type } }: { object: LayoutBuilderObject }) {
  const isGuarded = useContext(IsGuardedContext);
  const Component = registered.get(type);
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

/** Renders a page from its root, with the components registered for its types. */
export const LayoutBuilder = Object.assign((root: LayoutBuilderObject) => <LayoutNode object={root} />, {
  hasComponent: (type: string): boolean => registered.has(type),
  /** Accepts any component, since components check the props of a page themselves. */
  registerComponent(type: string, component: ComponentType<never>): void {
    registered.set(type, component as ComponentType<LayoutProps>);
  },
});
