import { getDataRoots } from '../resolve/dataRoots';
import type { ResolverContext } from '../resolve/ResolverContext';
import { type Binding, bindData, bindElements, bindEntries, bindText, type Definition } from './bindings';
import { useSelectiveContext } from './context';
import type { PageProps, Wrapper } from './PageComponent';

type Bindings = Readonly<Record<string, Binding>>;

/** What the bound props read, and nothing else. */
const rootsOf = (bindings: Bindings, props: PageProps) =>
  Object.entries(bindings).flatMap(([name, { expressionsIn }]) =>
    expressionsIn(props[name]).flatMap(getDataRoots),
  );

/** A page's props with what their expressions come to. Those that it doesn't give stay away. */
const resolveProps = (bindings: Bindings, props: PageProps, context: ResolverContext): PageProps =>
  Object.fromEntries(
    Object.entries(props).map(([name, value]) => [
      name,
      Object.hasOwn(bindings, name) ? bindings[name]?.resolve(value, context) : value,
    ]),
  );

function useResolved(bindings: Bindings, props: PageProps): PageProps {
  const context = useSelectiveContext(rootsOf(bindings, props));
  return resolveProps(bindings, props, context);
}

const withData =
  (bindings: Bindings): Wrapper =>
  (Component) =>
  (props) => <Component {...useResolved(bindings, props)} />;

const withNames =
  (binding: Binding) =>
  (...names: readonly string[]) =>
    withData(Object.fromEntries(names.map((name) => [name, binding])));

const withDefinitions =
  <D,>(bind: (definition: D) => Binding) =>
  (definitions: Readonly<Record<string, D | undefined>>) =>
    withData(
      Object.fromEntries(
        Object.entries(definitions).flatMap(([name, each]) => (each ? [[name, bind(each)]] : [])),
      ),
    );

const isOfType = (type: string): Definition => ({ guard: (value) => typeof value === type });

export const withDataText = withNames(bindText(''));
/** As `withDataText`, but one that is nothing but a failure is "!error". */
export const withDataMarkedText = withNames(bindText('!error'));
export const withDataNumber = withNames(bindData(isOfType('number'), 0));
export const withDataBoolean = withNames(bindData(isOfType('boolean'), false));
export const withDataUnknown = withNames(bindData({ guard: () => true }));
export const withDataArray = withDefinitions((definition: Definition) => bindData(definition, []));
export const withDataMultiArray = withDefinitions(bindElements);
export const withDataRecord = withDefinitions(bindEntries);
