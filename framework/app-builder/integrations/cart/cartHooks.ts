import type { EntityState } from '@framework/app-builder/store/entities';
import { facadeGetter, type GivenId, useFacade, useInstance } from '../kit/domainHooks';
import { type Dispatch, dispatchers } from '../kit/recordActions';
import type { CartInstanceState } from './cartDomain';

const createInstanceFacade = (
  dispatch: Dispatch,
  { actionCreators, asked, cart, instanceId }: CartInstanceState,
) => ({
  id: instanceId,
  cart,
  /** The last one that was asked for a line, as long as the shop has not answered. */
  getAskedQuantity: (lineId: string) => asked.findLast(({ id }) => id === lineId)?.quantity,
  ...dispatchers(dispatch, actionCreators),
});

const createDomainFacade = (dispatch: Dispatch, instances: EntityState<CartInstanceState>) => ({
  getCartInstance: facadeGetter(instances, (instance) => createInstanceFacade(dispatch, instance)),
});

export const useCart = () => useFacade('cart', createDomainFacade);

export const useCartInstance = ({ instanceId }: { instanceId?: GivenId }) =>
  useInstance<CartInstanceState>('cart', instanceId);
