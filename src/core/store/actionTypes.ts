/** The names under which actions reach the store. */

export type Action<V = unknown> = { type: string; value?: V; error?: unknown; key?: string; id?: string };

export type Dispatch = (action: Action) => unknown;

/** The types of one asynchronous step: it starts, and then is done, with a result of type `T`, or fails. */
export type AsyncActionTypes<T = never> = {
  start: string;
  done: string;
  fail: string;
  /** Never there: it lets the compiler refuse a result that the step's slot doesn't hold. */
  keep?: (result: T) => void;
};

export const actionTypeGenerator = (namespace: string) => ({
  async: <T = unknown>(name: string): AsyncActionTypes<T> => ({
    start: `${namespace}_${name}_START`,
    done: `${namespace}_${name}_DONE`,
    fail: `${namespace}_${name}_FAIL`,
  }),
  value: (name: string): string => `${namespace}_${name}`,
});
