import { isObject } from '@framework/guards/isObject';
import { redact } from './redact';

const PROPERTIES = ['config', 'request', 'response'];

/** Returns the request and response of an HTTP error without credentials, or undefined for any other error. */
export function getDataFromError(error: unknown): Record<string, unknown> | undefined {
  if (!isObject(error)) return undefined;
  const entries = PROPERTIES.map((name) => [name, Reflect.get(error, name)]).filter(([, value]) =>
    isObject(value),
  );
  const data: Record<string, unknown> = Object.fromEntries(entries);
  return entries.length > 0 ? redact(data) : undefined;
}
