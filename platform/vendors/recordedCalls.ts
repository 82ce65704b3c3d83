/** A call of an external service or a phone's feature, recorded for tests and the developer menu. */
type RecordedCall = { module: string; call: string; args: unknown[] };

const MAX_CALLS = 500;

export const recordedCalls: RecordedCall[] = [];

export function recordCall(module: string, call: string, ...args: unknown[]): void {
  recordedCalls.push({ module, call, args });
  if (recordedCalls.length > MAX_CALLS) recordedCalls.shift();
}

Object.assign(globalThis, { corlaRecorded: recordedCalls });
