/**
 * The route that a published page is shown on. Posts show pages without a route of their own, so all of this is empty,
 * and zones use the ids that they were built with.
 */
type RouteRecord = Readonly<Record<string, unknown>>;

export const useRouteParams = (): RouteRecord => ({});
export const useRouteQuery = (): RouteRecord => ({});
export const useRouteData = (): RouteRecord => ({});
export const useActivatedRoute = (): RouteRecord => ({});
