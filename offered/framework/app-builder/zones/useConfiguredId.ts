import { useRouteParams } from './route';
import type { Configured } from './useDataSource';

/** Returns the configured id of a zone, or the one in the route if the zone is set up to use it. */
export function useConfiguredId(id: Configured | undefined, idParam: string): string | undefined {
  const fromRoute = useRouteParams()[idParam];
  return id?.shouldUseRoute === true && typeof fromRoute === 'string' ? fromRoute : id?.value;
}
