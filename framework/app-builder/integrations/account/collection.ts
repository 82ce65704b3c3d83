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

/** The records that a customer has several of, such as addresses, by their ids. */
export type Collection<E> = EntityState<Identified & { readonly item: AsyncState<E> }>;

/**
 * Makes the value of a collection, and the behaviors that change it. Operations that run at the same time don't undo
 * each other.
 */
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
    /** The value follows its calls, and is emptied when its customer leaves. */
    kept: [value.reported, emptied],
    /** Adds the records of the response, which replace those with the same ids. */
    adds: <T>(when: Recognisable<T>, call: (asked: T) => readonly E[] | Promise<readonly E[]>) =>
      value.answers({
        when,
        call,
        toPayload: (elements, current) =>
          setMany(elements.map((element) => ({ id: element.id, item: createIdleState(element) })))(current),
      }),
    /** Removes the record that the response names. */
    removes: <T>(when: Recognisable<T>, call: (asked: T) => Identified | Promise<Identified>) =>
      value.answers({ when, call, toPayload: ({ id }, current) => removeOne(id)(current) }),
  };
}
