/** Records the calls to outside services in browsers and tests. Tests and the developer menu read them. */
type RecordedCall = { module: string; call: string; args: unknown[] };

const LIMIT = 500;

export const recorded: RecordedCall[] = [];

export function record(module: string, call: string, ...args: unknown[]): void {
  recorded.push({ module, call, args });
  if (recorded.length > LIMIT) recorded.shift();
}

Object.assign(globalThis, { corlaRecorded: recorded });
