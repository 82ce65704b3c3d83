/** A navigation state as this layer reads it: of the live navigator, or parsed from a path and so without keys. */

export type NavigatorState = {
  readonly routes: RouteState[];
  readonly index?: number;
  /** Tells one mounted navigator from another; parsed states have none. */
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

/** The deepest selected route: the screen that the shopper sees. */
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

/** The editors give copies, and the very same state when nothing changes. */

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
