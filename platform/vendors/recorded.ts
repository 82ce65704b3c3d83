/** A call of an external service or a phone's feature, recorded for tests and the developer menu. */
type RecordedCall = { module: string; call: string; args: unknown[] };

const MAX_CALLS = 500;

export const recorded: RecordedCall[] = [];

export function record(module: string, call: string, ...args: unknown[]): void {
  recorded.push({ module, call, args });
  if (recorded.length > MAX_CALLS) recorded.shift();
}

Object.assign(globalThis, { corlaRecorded: recorded });
