import type { EntityState } from '@framework/app-builder/store/entities';
import { useFacade, useInstances } from '../kit/domainHooks';
import { getDefaultedEntity } from '../kit/entityStates';
import { type Dispatch, dispatchers } from '../kit/recordActions';
import type { CartInstanceState } from './cartDomain';

type Id = string | null;

const createDomainFacade = (dispatch: Dispatch, instances: EntityState<CartInstanceState>) => ({
  getCartInstance(instanceId?: Id) {
    const instance = getDefaultedEntity(instanceId)(instances);
    if (!instance) return undefined;
    return {
      id: instance.instanceId,
      cart: instance.cart,
      ...dispatchers(dispatch, instance.actionCreators),
    };
  },
});

export const useCart = () => useFacade('cart', createDomainFacade);

export const useCartInstance = ({ instanceId }: { instanceId?: Id }) =>
  getDefaultedEntity(instanceId)(useInstances<CartInstanceState>('cart'));
