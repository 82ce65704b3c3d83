import './runtime';
/** The platform runs the registered component by itself. */
export function runRegisteredApp(_name: string): void {}
