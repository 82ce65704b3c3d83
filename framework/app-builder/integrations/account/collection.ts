import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import {
  createEntityAdaptor,
  defaultIdSelector,
  EMPTY_ENTITY_STATE,
  type EntityState,
} from '@framework/app-builder/store/entities';
import { createLens } from '@framework/app-builder/store/lenses';
import { asyncValue } from '../domain/asyncValue';
import { dispatchAfter } from '../domain/dispatchAfter';
import type { ActionMatcher } from '../domain/recordActions';
import { customerSignedOut } from './dataSource';

type Identified = { readonly id: string };

/** Records of which a customer may have several, such as addresses, by id. */
export type Collection<E> = EntityState<Identified & { readonly item: AsyncState<E> }>;

/** Creates the behaviors that load and change a collection. Concurrent operations don't undo each other. */
export function createCollectionBehaviors<E extends Identified>(actionKey: string) {
  const value = asyncValue({ actionKey, lens: createLens<AsyncState<Collection<E>>>() });
  const { removeOne, setMany } = createEntityAdaptor({
    idSelector: defaultIdSelector,
    lens: createLens<Collection<E>>(),
  }).reducers;

  const emptyWhenCustomerLeaves = dispatchAfter<AsyncState<Collection<E>>, unknown>(
    customerSignedOut,
    (_left, _value, ids) => [value.creatorsOf(ids).init.create(EMPTY_ENTITY_STATE)],
  );

  return {
    /** Updates the value with the actions of its calls, and empties it when the customer leaves. */
    commonBehaviors: [value.stateUpdates, emptyWhenCustomerLeaves],
    /** Adds the records of the response, which replace those with the same ids. */
    addRecordsOn: <T>(when: ActionMatcher<T>, call: (payload: T) => readonly E[] | Promise<readonly E[]>) =>
      value.callOn({
        when,
        call,
        toPayload: (elements, current) =>
          setMany(elements.map((element) => ({ id: element.id, item: createIdleState(element) })))(current),
      }),
    /** Removes the record whose id the response contains. */
    removeRecordOn: <T>(when: ActionMatcher<T>, call: (payload: T) => Identified | Promise<Identified>) =>
      value.callOn({ when, call, toPayload: ({ id }, current) => removeOne(id)(current) }),
  };
}
