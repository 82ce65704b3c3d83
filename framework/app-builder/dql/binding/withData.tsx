import { readEntries } from '@framework/guards/readers';
import { readViewProp } from '@framework/guards/viewProps';
import { getDataRoots } from '../resolve/dataRoots';
import type { ResolverContext } from '../resolve/ResolverContext';
import type { Binding } from './bindings';
import { useSelectiveContext } from './context';
import type { PageProps, Wrapper } from './PageComponent';

type Bindings = Readonly<Record<string, Binding>>;

/** Returns the values that the expressions of the bound props read. */
const getRoots = (bindings: Bindings, props: PageProps) =>
  Object.entries(bindings).flatMap(([name, { expressionsIn }]) =>
    expressionsIn(props[name]).flatMap(getDataRoots),
  );

/** Resolves bound props to the values of their expressions, and all others to the form that views accept. */
const resolveProps = (bindings: Bindings, props: PageProps, context: ResolverContext): PageProps =>
  readEntries(props, (name, value) => {
    const binding = Object.hasOwn(bindings, name) ? bindings[name] : undefined;
    return binding ? binding.resolve(value, context) : readViewProp(name, value);
  });

function useResolved(bindings: Bindings, props: PageProps): PageProps {
  const context = useSelectiveContext(getRoots(bindings, props));
  return resolveProps(bindings, props, context);
}

/** Replaces a component's expressions by their values. */
export const withData =
  (bindings: Bindings): Wrapper =>
  (Component) =>
  (props) => <Component {...useResolved(bindings, props)} />;
