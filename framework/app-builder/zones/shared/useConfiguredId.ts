import { useRouteParams } from '@framework/app-builder/app-interface/route';
import type { Configured } from './useDataSource';

/** The id that a zone was built with, or the one in the route if the zone is to take it from there. */
export function useConfiguredId(id: Configured | undefined, idParam: string): string | undefined {
  const fromRoute = useRouteParams()[idParam];
  return id?.shouldUseRoute === true && typeof fromRoute === 'string' ? fromRoute : id?.value;
}
