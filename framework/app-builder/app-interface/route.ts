/**
 * What a page may ask of the route that it is shown on. Posts show pages at no route of their own, so zones go by the ids
 * that they were built with.
 */
type RouteRecord = Readonly<Record<string, unknown>>;

export const useRouteParams = (): RouteRecord => ({});
export const useRouteQuery = (): RouteRecord => ({});
export const useRouteData = (): RouteRecord => ({});
export const useActivatedRoute = (): RouteRecord => ({});
