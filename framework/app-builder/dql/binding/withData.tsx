import { readEntries } from '@framework/guards/readers';
import { readViewProp } from '@framework/guards/viewProps';
import { getDataRoots } from '../resolve/dataRoots';
import type { ResolverContext } from '../resolve/ResolverContext';
import type { Binding } from './bindings';
import { useSelectiveContext } from './context';
import type { PageProps, Wrapper } from './PageComponent';

type Bindings = Readonly<Record<string, Binding>>;

/** The values that the expressions of the bound props read. */
const rootsOf = (bindings: Bindings, props: PageProps) =>
  Object.entries(bindings).flatMap(([name, { expressionsIn }]) =>
    expressionsIn(props[name]).flatMap(getDataRoots),
  );

/** The props of a page: the bound ones with the values of their expressions, all others in the form that views take. */
const resolveProps = (bindings: Bindings, props: PageProps, context: ResolverContext): PageProps =>
  readEntries(props, (name, value) => {
    const binding = Object.hasOwn(bindings, name) ? bindings[name] : undefined;
    return binding ? binding.resolve(value, context) : readViewProp(name, value);
  });

function useResolved(bindings: Bindings, props: PageProps): PageProps {
  const context = useSelectiveContext(rootsOf(bindings, props));
  return resolveProps(bindings, props, context);
}

/** Gives a component the values of its expressions in place of the expressions. */
export const withData =
  (bindings: Bindings): Wrapper =>
  (Component) =>
  (props) => <Component {...useResolved(bindings, props)} />;
