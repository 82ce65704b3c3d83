/** The names under which actions reach the store. */

export type Action<V = unknown> = { type: string; value?: V; error?: unknown; key?: string; id?: string };

export type Dispatch = (action: Action) => unknown;

/** The types of one asynchronous step: it starts, and then is done or fails. */
export type AsyncActionTypes = { start: string; done: string; fail: string };

export const actionTypeGenerator = (namespace: string) => ({
  async: (name: string): AsyncActionTypes => ({
    start: `${namespace}_${name}_START`,
    done: `${namespace}_${name}_DONE`,
    fail: `${namespace}_${name}_FAIL`,
  }),
  value: (name: string): string => `${namespace}_${name}`,
});
