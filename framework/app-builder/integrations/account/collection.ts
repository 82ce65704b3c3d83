import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import {
  createEntityAdaptor,
  defaultIdSelector,
  EMPTY_ENTITY_STATE,
  type EntityState,
} from '@framework/app-builder/store/entities';
import { createLens } from '@framework/app-builder/store/lenses';
import { asyncValue } from '../kit/asyncValue';
import { leadsTo } from '../kit/leadsTo';
import type { Recognisable } from '../kit/recordActions';
import { customerLeft } from './dataSource';

type Identified = { readonly id: string };

/** What a customer has several of, by their ids. */
export type Collection<E> = EntityState<Identified & { readonly item: AsyncState<E> }>;

/** A collection's value, and what its operations make of it. Others that go on meanwhile are not undone by it. */
export function collectionValue<E extends Identified>(actionKey: string) {
  const value = asyncValue({ actionKey, lens: createLens<AsyncState<Collection<E>>>() });
  const { removeOne, setMany } = createEntityAdaptor({
    idSelector: defaultIdSelector,
    lens: createLens<Collection<E>>(),
  }).reducers;

  const emptied = leadsTo<AsyncState<Collection<E>>, unknown>(customerLeft, (_left, _value, ids) => [
    value.creatorsOf(ids).init.create(EMPTY_ENTITY_STATE),
  ]);

  return {
    /** The value as its calls report it, until its customer leaves. */
    kept: [value.reported, emptied],
    /** The answer comes to what is there, in place of what has the same id. */
    adds: <T>(when: Recognisable<T>, call: (asked: T) => readonly E[] | Promise<readonly E[]>) =>
      value.answers({
        when,
        call,
        toPayload: (elements, current) =>
          setMany(elements.map((element) => ({ id: element.id, item: createIdleState(element) })))(current),
        droppedBy: customerLeft,
      }),
    /** The answer says which one is gone. */
    removes: <T>(when: Recognisable<T>, call: (asked: T) => Identified | Promise<Identified>) =>
      value.answers({
        when,
        call,
        toPayload: ({ id }, current) => removeOne(id)(current),
        droppedBy: customerLeft,
      }),
  };
}
