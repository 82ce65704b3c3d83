import { isEqual } from '@framework/app-builder/dql/pipes/isEqual';
import type { EntityState } from '@framework/app-builder/store/entities';
import { facadeGetter, useFacade } from '../domain/domainHooks';
import { type Dispatch, dispatchers } from '../domain/recordActions';
import type { CartAddition } from './CartImplementation';
import type { CartInstanceState } from './cartDomain';

const createInstanceFacade = (
  dispatch: Dispatch,
  { actionCreators, cart, checkout, instanceId, isVisible, pendingChanges }: CartInstanceState,
) => ({
  id: instanceId,
  cart,
  checkout,
  isVisible,
  /** Returns a line's last requested quantity until the shop has responded; 0 for a line that is being removed. */
  getPendingQuantity(lineId: string): number | undefined {
    const change = pendingChanges.findLast((each) => 'id' in each && each.id === lineId);
    return change && (change.quantity ?? 0);
  },
  /** Whether this exact item is being added to the cart. */
  isAdding: (item: CartAddition) => pendingChanges.some((change) => isEqual(change, item)),
  ...dispatchers(dispatch, actionCreators),
});

const createDomainFacade = (dispatch: Dispatch, instances: EntityState<CartInstanceState>) => ({
  getCartInstance: facadeGetter(instances, (instance) => createInstanceFacade(dispatch, instance)),
});

export const useCart = () => useFacade('cart', createDomainFacade);
