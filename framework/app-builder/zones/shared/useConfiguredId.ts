import { useRouteParams } from '@framework/app-builder/app-interface/route';
import type { Configured } from './useDataSource';

/** The id that a zone was given, or the one in the route if it shall come from there. */
export function useConfiguredId(id: Configured | undefined, idParam: string): string | undefined {
  const fromRoute = useRouteParams()[idParam];
  return id?.shouldUseRoute === true && typeof fromRoute === 'string' ? fromRoute : id?.value;
}
