/**
 * Navigation states, and functions to read and edit them. A state is that of the live navigator, or parsed from a path
 * and then without keys.
 */

export type NavigatorState = {
  readonly routes: RouteState[];
  readonly index?: number;
  /** Identifies a mounted navigator; missing in parsed states. */
  readonly key?: string;
  readonly routeNames?: string[];
};

export type RouteState = {
  readonly name: string;
  readonly key?: string;
  readonly params?: Readonly<object>;
  readonly state?: NavigatorState;
};

export function getSelectedIndex(state?: NavigatorState): number | undefined {
  if (!state?.routes?.length) return undefined;
  const { index = 0, routes } = state;
  return Math.min(Math.max(index, 0), routes.length - 1);
}

export function getSelectedRoute(state?: NavigatorState): RouteState | undefined {
  const index = getSelectedIndex(state);
  return index === undefined ? undefined : state?.routes[index];
}

/** The deepest selected route, which is the visible screen. */
export function getLeafRoute(state?: NavigatorState): RouteState | undefined {
  const seen = new Set<NavigatorState>();
  let leaf: RouteState | undefined;
  let level = state;
  while (level && !seen.has(level)) {
    seen.add(level);
    const route = getSelectedRoute(level);
    if (!route) break;
    leaf = route;
    level = route.state;
  }
  return leaf;
}

/** The functions below edit copies, and give the same state back when nothing changes. */

export function replaceSelectedRoute(state: NavigatorState, route: RouteState): NavigatorState {
  const index = getSelectedIndex(state);
  if (index === undefined) return state;
  return { ...state, routes: state.routes.map((held, at) => (at === index ? route : held)) };
}

export function editSelectedLeafRoute(
  state: NavigatorState,
  edit: (leaf: RouteState) => RouteState,
): NavigatorState {
  const route = getSelectedRoute(state);
  if (!route) return state;
  if (!route.state) {
    const edited = edit(route);
    return edited === route ? state : replaceSelectedRoute(state, edited);
  }
  const nested = editSelectedLeafRoute(route.state, edit);
  return nested === route.state ? state : replaceSelectedRoute(state, { ...route, state: nested });
}

export const replaceSelectedLeafRouteName = (state: NavigatorState, name: string): NavigatorState =>
  editSelectedLeafRoute(state, (leaf) => (leaf.name === name ? leaf : { ...leaf, name }));

/** Lays the screen of one parsed state over that of another, if both are in the same tab. */
export function layOver(lower: NavigatorState, upper: NavigatorState): NavigatorState {
  const below = getSelectedRoute(lower);
  const above = getSelectedRoute(upper);
  if (!below?.state || !above?.state) {
    // A tab that is opened again at its root begins anew.
    if (lower.routes[0]?.name === above?.name) return upper;
    return { routes: [...lower.routes, ...upper.routes], index: lower.routes.length };
  }
  if (below.name !== above.name) return upper;
  return replaceSelectedRoute(upper, { ...above, state: layOver(below.state, above.state) });
}
