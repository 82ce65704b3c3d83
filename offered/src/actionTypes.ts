/* The shape of the store's actions and the names of their types. */

export type Action<V = unknown> = { type: string; value?: V; error?: unknown; key?: string; id?: string };

export type Dispatch = (action: Action) => unknown;

/** The types of an asynchronous action: its start, its success with a result of type `T`, and its failure. */
export type AsyncActionTypes<T = never> = {
  name: string;
  start: string;
  done: string;
  fail: string;
  /** Never set. It makes the compiler reject results that don't fit the action's field in the store. */
  resultType?: (result: T) => void;
};

export const actionTypeGenerator = (namespace: string) => ({
  async: <T = unknown>(name: string): AsyncActionTypes<T> => ({
    name: `${namespace}_${name}`,
    start: `${namespace}_${name}_START`,
    done: `${namespace}_${name}_DONE`,
    fail: `${namespace}_${name}_FAIL`,
  }),
  value: (name: string): string => `${namespace}_${name}`,
});
