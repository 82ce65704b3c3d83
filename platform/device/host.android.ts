import './runtime';
/** Does nothing, since Android runs the registered component by itself. */
export function runRegisteredApp(_name: string): void {}
