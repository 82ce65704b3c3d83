import { useSyncExternalStore } from 'react';
import { subscribe } from '../service/deviceEvents';
import type { DynamicData, Service } from '../service/TarvikService';

const follow = (onChange: () => void) => {
  const subscription = subscribe('dynamicDataChanged', onChange);
  return () => subscription.remove();
};

/** What texts are filled with, as it changes. */
export const useDynamicData = (service: Service): DynamicData =>
  useSyncExternalStore(follow, () => service.localDynamicData);
