import { useInstances } from '@framework/app-builder/store/hooks';
import { findRecord, type OptionalId } from '../records';

export function useCart() {
  const instances = useInstances('cart');
  return { getCartInstance: (instanceId?: OptionalId) => findRecord(instances, instanceId) };
}
