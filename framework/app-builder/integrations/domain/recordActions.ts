import {
  type Action,
  type ActionCreator,
  createActionCreator,
  matches,
  type RecordIds,
} from '@framework/app-builder/store/actions';

/** Matches the actions of a record by its ids. */
export type ActionMatcher<P> = {
  isFor(ids: RecordIds): (action: Action) => action is Action<P>;
};

/** An action on a record, such as an instance of a domain, or a product in it. `A` is the caller's input. */
type RecordAction<R, A extends readonly unknown[], P> = ActionMatcher<P> & {
  /** Creates the action creator for a record. Its actions contain the implementation to call. */
  bind(record: R): ActionCreator<A, P>;
};

/** Creates the actions for one kind of record. `getIds` returns the ids that distinguish such records. */
export const createActionFactory =
  <R>(getIds: (record: R) => RecordIds) =>
  <A extends readonly unknown[], P>(
    actionKey: string,
    createPayload: (record: R, ...input: A) => P,
  ): RecordAction<R, A, P> => ({
    bind: (record) =>
      createActionCreator({
        actionKey,
        metadata: getIds(record),
        callback: (...input: A) => createPayload(record, ...input),
      }),
    isFor: (ids) =>
      matches(createActionCreator({ actionKey, metadata: ids, callback: (payload: P) => payload })),
  });

/** The action creators returned by `bindActions`. */
export type BoundActions<Actions> = {
  readonly [K in keyof Actions]: Actions[K] extends RecordAction<never, infer A, infer P>
    ? ActionCreator<A, P>
    : never;
};

/** Creates the action creators of a record. */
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

/** Converts action creators to functions of the same names that dispatch their actions. */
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
