/**
 * The route of a published page. Since pages are shown in posts, they have no route: all of these are empty, and zones
 * use their configured ids.
 */
type RouteRecord = Readonly<Record<string, unknown>>;

export const useRouteParams = (): RouteRecord => ({});
export const useRouteQuery = (): RouteRecord => ({});
export const useRouteData = (): RouteRecord => ({});
export const useActivatedRoute = (): RouteRecord => ({});
