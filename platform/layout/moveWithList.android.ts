/** Does nothing: animated styles follow a list on the system's own thread, so they are never late. */
export function moveWithList(_view: unknown, _list: unknown, _distance: number): undefined {}
