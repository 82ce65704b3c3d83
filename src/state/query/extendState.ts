/**
 * Adds members to a query's state without reading it. Reading a member subscribes the screen to it, so a copy would
 * draw the screen again for every change.
 */
export function extendState<S extends object, M extends object>(state: S, more: M): S & M {
  const getSource = (name: PropertyKey) => (Object.hasOwn(more, name) ? more : state);
  const extended = new Proxy(state, {
    get: (_state, name) => Reflect.get(getSource(name), name),
    has: (_state, name) => name in getSource(name),
    ownKeys: () => [...new Set([...Reflect.ownKeys(state), ...Reflect.ownKeys(more)])],
    getOwnPropertyDescriptor: (_state, name) => Reflect.getOwnPropertyDescriptor(getSource(name), name),
  });
  return extended as S & M;
}
