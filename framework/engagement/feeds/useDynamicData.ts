import { useSyncExternalStore } from 'react';
import { subscribe } from '../service/deviceEvents';
import type { DynamicData, Service } from '../service/TarvikService';

const follow = (onChange: () => void) => {
  const subscription = subscribe('dynamicDataChanged', onChange);
  return () => subscription.remove();
};

/** The shopper's values that texts are filled with. A change of them draws the component anew. */
export const useDynamicData = (service: Service): DynamicData =>
  useSyncExternalStore(follow, () => service.localDynamicData);
