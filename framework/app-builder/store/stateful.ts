/** A store, or a part of its state, such as a product or its price. */
export type Stateful<T> = { readonly state: T; setState(state: T): void };

export const update = <R extends object>(record: Stateful<R>, changes: Partial<R>): void =>
  record.setState({ ...record.state, ...changes });

export const field = <R extends object, K extends keyof R>(record: Stateful<R>, name: K): Stateful<R[K]> => ({
  get state() {
    return record.state[name];
  },
  setState: (value) => record.setState({ ...record.state, [name]: value }),
});
