import {
  type Action,
  type ActionCreator,
  createActionCreator,
  type Metadata,
  matches,
} from '@framework/app-builder/store/actions';

/** Recognises the actions of one record by the record's ids. */
export type Recognisable<P> = {
  isFor(ids: Metadata): (action: Action) => action is Action<P>;
};

/**
 * An action on a record, such as an instance of a domain or an entry of an instance. `A` is the input of its caller.
 */
type RecordAction<R, A extends readonly unknown[], P> = Recognisable<P> & {
  /** Makes the creator that the record keeps. Its actions carry the implementation that is to be called. */
  bind(record: R): ActionCreator<A, P>;
};

/** Makes the actions for one kind of record. `idsOf` gives the ids that tell such records apart. */
export const actionsOf =
  <R>(idsOf: (record: R) => Metadata) =>
  <A extends readonly unknown[], P>(
    actionKey: string,
    callback: (record: R, ...input: A) => P,
  ): RecordAction<R, A, P> => ({
    bind: (record) =>
      createActionCreator({
        actionKey,
        metadata: idsOf(record),
        callback: (...input: A) => callback(record, ...input),
      }),
    isFor: (ids) =>
      matches(createActionCreator({ actionKey, metadata: ids, callback: (payload: P) => payload })),
  });

/** The action creators that `bindActions` makes. */
export type BoundActions<Actions> = {
  readonly [K in keyof Actions]: Actions[K] extends RecordAction<never, infer A, infer P>
    ? ActionCreator<A, P>
    : never;
};

/** Makes the action creators that a record keeps. */
export const bindActions = <R, Actions extends Readonly<Record<string, { bind(record: R): unknown }>>>(
  actions: Actions,
  record: R,
) =>
  Object.fromEntries(
    Object.entries(actions).map(([name, action]) => [name, action.bind(record)]),
  ) as BoundActions<Actions>;

export type Dispatch = (action: Action) => void;

type Dispatchers<Creators> = {
  readonly [K in keyof Creators]: Creators[K] extends ActionCreator<infer A> ? (...input: A) => void : never;
};

/** Turns action creators into functions of the same names that dispatch their actions. */
export const dispatchers = <Creators extends Readonly<Record<string, { create(...input: never): Action }>>>(
  dispatch: Dispatch,
  creators: Creators,
) =>
  Object.fromEntries(
    Object.entries<{ create(...input: unknown[]): Action }>(creators).map(([name, creator]) => [
      name,
      (...input: unknown[]) => dispatch(creator.create(...input)),
    ]),
  ) as Dispatchers<Creators>;
