import { filter, type OperatorFunction } from 'rxjs';

/** What an action is about: the ids of the instance and of the entry that it belongs to. */
export type Metadata = Readonly<Record<string, string | number | null | undefined>>;

export type Action<P = unknown> = {
  readonly actionKey: string;
  readonly subtype?: string;
  readonly source?: string;
  readonly payload: P;
  readonly filterMetadata?: Metadata;
};

type ActionIdentity = Pick<Action, 'actionKey' | 'subtype' | 'source'> & { readonly metadata?: Metadata };

export type ActionCreator<A extends readonly unknown[] = [], P = unknown> = ActionIdentity & {
  create(...args: A): Action<P>;
};

/** Any creator, for those who only want to know its actions again. */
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

/** A layout may write an id as a number where the store has it as text. */
function hasSameIds(first: Metadata = {}, second: Metadata = {}): boolean {
  const keys = Object.keys(first);
  return (
    keys.length === Object.keys(second).length &&
    keys.every((key) => Object.hasOwn(second, key) && String(first[key]) === String(second[key]))
  );
}

/** Whether an action was made by this creator, or by one made apart for the same key, subtype and ids. */
export const matches =
  <P>({ actionKey, metadata, subtype }: ActionSpecifier<P>) =>
  (action: Action): action is Action<P> =>
    action.actionKey === actionKey &&
    action.subtype === subtype &&
    hasSameIds(action.filterMetadata, metadata);

export const ofType = <P>(creator: ActionSpecifier<P>): OperatorFunction<Action, Action<P>> =>
  filter(matches(creator));
