/** What the browser forms of the platform modules were told: read by tests and the developer menu. */
type Told = { module: string; call: string; args: unknown[] };

const LIMIT = 500;

export const recorded: Told[] = [];

export function record(module: string, call: string, ...args: unknown[]): void {
  recorded.push({ module, call, args });
  if (recorded.length > LIMIT) recorded.shift();
}

Object.assign(globalThis, { corlaRecorded: recorded });
