import { filter, type OperatorFunction } from 'rxjs';

/** The ids of the record to which an action applies, such as those of an instance and of an entry in it. */
export type RecordIds = Readonly<Record<string, string | number | null | undefined>>;

export type Action<P = unknown> = {
  readonly actionKey: string;
  readonly subtype?: string;
  readonly source?: string;
  readonly payload: P;
  readonly filterMetadata?: RecordIds;
};

type ActionIdentity = Pick<Action, 'actionKey' | 'subtype' | 'source'> & { readonly metadata?: RecordIds };

export type ActionCreator<A extends readonly unknown[] = [], P = unknown> = ActionIdentity & {
  create(...args: A): Action<P>;
};

/** Any action creator, for code that only has to match its actions. */
type ActionSpecifier<P = unknown> = ActionIdentity & { create(...args: never): Action<P> };

export function createActionCreator<A extends readonly unknown[], P>({
  actionKey,
  callback,
  metadata,
  source,
  subtype,
}: ActionIdentity & { callback: (...args: A) => P }): ActionCreator<A, P> {
  return {
    actionKey,
    metadata,
    source,
    subtype,
    create: (...args) => ({
      actionKey,
      filterMetadata: metadata,
      payload: callback(...args),
      source,
      subtype,
    }),
  };
}

/** Returns whether two actions have the same ids. A page may set an id as a number that is a text in the store. */
function hasSameIds(first: RecordIds = {}, second: RecordIds = {}): boolean {
  const keys = Object.keys(first);
  return (
    keys.length === Object.keys(second).length &&
    keys.every((key) => Object.hasOwn(second, key) && String(first[key]) === String(second[key]))
  );
}

/** Returns whether an action was created by this creator, or by another one with the same key, subtype and ids. */
export const matches =
  <P>({ actionKey, metadata, subtype }: ActionSpecifier<P>) =>
  (action: Action): action is Action<P> =>
    action.actionKey === actionKey &&
    action.subtype === subtype &&
    hasSameIds(action.filterMetadata, metadata);

export const ofType = <P>(creator: ActionSpecifier<P>): OperatorFunction<Action, Action<P>> =>
  filter(matches(creator));
