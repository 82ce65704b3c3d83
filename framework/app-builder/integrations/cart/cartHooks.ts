import type { EntityState } from '@framework/app-builder/store/entities';
import { facadeGetter, type GivenId, useFacade, useInstance } from '../kit/domainHooks';
import { type Dispatch, dispatchers } from '../kit/recordActions';
import type { CartInstanceState } from './cartDomain';

const createInstanceFacade = (
  dispatch: Dispatch,
  { actionCreators, cart, instanceId, wishes }: CartInstanceState,
) => ({
  id: instanceId,
  cart,
  /** How many of a line were asked for last, as long as the shop has not answered: none of one that is to leave. */
  getAskedQuantity(lineId: string): number | undefined {
    const wish = wishes.findLast(({ id }) => id === lineId);
    return wish && (wish.quantity ?? 0);
  },
  ...dispatchers(dispatch, actionCreators),
});

const createDomainFacade = (dispatch: Dispatch, instances: EntityState<CartInstanceState>) => ({
  getCartInstance: facadeGetter(instances, (instance) => createInstanceFacade(dispatch, instance)),
});

export const useCart = () => useFacade('cart', createDomainFacade);

export const useCartInstance = ({ instanceId }: { instanceId?: GivenId }) =>
  useInstance<CartInstanceState>('cart', instanceId);
