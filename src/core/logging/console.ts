import { stripCredentials } from './stripCredentials';

/** The console functions: the system's standard way to note what happened. */

type Values = unknown[];

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

const carriesRequest = (value: unknown): boolean =>
  isObject(value) && ['config', 'request', 'response'].some((name) => isObject(Reflect.get(value, name)));

/** Others may read the device's log, so a request is written without what it signs in with. */
function toPrintable(value: unknown): unknown {
  try {
    return carriesRequest(value) ? stripCredentials(value) : value;
  } catch {
    return String(value);
  }
}

/** Development-only output: a hook that the shipped app keeps silent. */
export function logDev(_message: unknown, ..._values: Values): void {}

export function logInfo(message: unknown, ...values: Values): void {
  console.info(...[message, ...values].map(toPrintable));
}

export function logWarn(message: unknown, ...values: Values): void {
  console.warn(...[message, ...values].map(toPrintable));
}

/** The standard handler of a failure that must not stop the shopper; never throws. */
export function logError(error: unknown, ...values: Values): void {
  if (error) console.error(...[error, ...values].map(toPrintable));
  else logDev('undefined error thrown', ...values);
}
