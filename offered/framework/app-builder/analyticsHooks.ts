import { findRecord } from '@framework/app-builder/store/records';
import { useInstances } from './domains/store';

/** Provides a function that finds an analytics service by its id, to report events to it. */
export function useAnalyticsInstance() {
  const instances = useInstances('analytics');
  return { getAnalyticsInstance: (id?: string) => findRecord(instances, id) };
}

/** Provides a function that lists all analytics services, to report events to them. */
export function useAnalyticsInstances() {
  const instances = useInstances('analytics');
  return { getAnalyticsInstances: () => [...(instances?.values() ?? [])] };
}
